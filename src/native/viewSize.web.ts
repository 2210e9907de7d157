// Tells views their size, for `onLayout`. The bundler puts this module in place of the library's (see metro.config.js),
// which asks for a size a moment after the browser has announced it. By then more may have been drawn: the browser has
// to arrange the page for the answer, and again for the next frame. Here a size is read when it is announced.
import {useLayoutEffect, type RefObject} from 'react';
import type {LayoutChangeEvent} from 'react-native';

type Listener = (event: LayoutChangeEvent) => void;

const listeners = new WeakMap<Element, Listener>();

function layoutOf(view: HTMLElement) {
  const {offsetLeft, offsetTop, offsetWidth: width, offsetHeight: height, offsetParent} = view;
  const around = view.parentElement!;
  // Nearly always, the view around is what the place is measured from.
  const origin =
    offsetParent === around
      ? {x: -around.clientLeft, y: -around.clientTop}
      : {x: around.offsetLeft, y: around.offsetTop};
  return {x: offsetLeft - origin.x, y: offsetTop - origin.y, width, height};
}

let observer: ResizeObserver | undefined;

const observe = () =>
  (observer ??= new ResizeObserver(entries => {
    const layouts = entries.map(({target}) => ({target, layout: layoutOf(target as HTMLElement)}));
    // What a listener changes at once, the observer would take for an endless loop.
    setTimeout(() => {
      for (const {target, layout} of layouts) {
        const event = {nativeEvent: {layout, target}, timeStamp: Date.now()};
        if (target.isConnected) listeners.get(target)?.(event as unknown as LayoutChangeEvent);
      }
    });
  }));

export default function useElementLayout(ref: RefObject<HTMLElement | null>, onLayout?: Listener): void {
  const isAsked = !!onLayout;
  useLayoutEffect(() => {
    if (ref.current && onLayout) listeners.set(ref.current, onLayout);
  }, [ref, onLayout]);
  useLayoutEffect(() => {
    const view = ref.current;
    if (!view || !isAsked) return;
    observe().observe(view);
    return () => observer?.unobserve(view);
  }, [ref, isAsked]);
}
