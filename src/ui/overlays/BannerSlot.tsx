import React, {useEffect, useImperativeHandle, useRef, useState, type Ref} from 'react';
import {Animated, StyleSheet} from 'react-native';
import {readAlways} from '../../native/focusTrap';
import {announceOnIPhone} from '../states/Announced';
import type {BannerHost, BannerRequest} from './banners';
import {shownOverlays} from './blockingOverlay';
import {NotificationBody} from './NotificationBody';

const SLIDE_MS = 200;
const SHOWN_MS = 4000;

/** Holds one banner at a time, above the top edge until it slides in. */
export function BannerSlot({height, ref}: {height: number; ref?: Ref<BannerHost>}) {
  const [request, setRequest] = useState<BannerRequest | null>(null);
  const [count, setCount] = useState(0);
  const [position] = useState(() => new Animated.Value(0));
  // A long message in a large font needs more than the slot's height.
  const [drawnHeight, setDrawnHeight] = useState(height);
  const slot = useRef({state: 'free' as 'free' | 'open' | 'closing', next: null as BannerRequest | null});
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shown = useRef<BannerRequest>(undefined);
  const toldWhenFree = useRef<((last?: BannerRequest) => void)[]>([]);

  const slide = (toValue: 0 | 1, onEnd: () => void) =>
    Animated.timing(position, {toValue, duration: SLIDE_MS, useNativeDriver: false}).start(
      ({finished}) => finished && onEnd(),
    );

  function showNext(): void {
    const {next} = slot.current;
    slot.current = {state: next ? 'open' : 'free', next: null};
    setRequest(next);
    setCount(before => before + 1);
    if (!next) return tellFree();
    shown.current = next;
    announceOnIPhone(next.message);
    slide(1, () => {
      timer.current = setTimeout(close, SHOWN_MS);
    });
  }
  /** Whoever hears it may fill the slot again: then the others wait on. */
  function tellFree(): void {
    while (slot.current.state === 'free' && toldWhenFree.current.length)
      toldWhenFree.current.shift()!(shown.current);
  }
  function close(): void {
    if (slot.current.state !== 'open') return;
    slot.current.state = 'closing';
    clearTimeout(timer.current);
    slide(0, showNext);
  }
  useImperativeHandle(ref, () => ({
    show(next) {
      slot.current.next = next;
      if (slot.current.state === 'free') showNext();
      else close();
    },
    end(ended) {
      if (slot.current.next === ended) slot.current.next = null;
      else if (request === ended) close();
    },
    whenFree(tell) {
      if (slot.current.state === 'free') tell();
      else toldWhenFree.current.push(tell);
    },
  }));
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      position.stopAnimation();
    },
    [position],
  );

  const translateY = position.interpolate({inputRange: [0, 1], outputRange: [-drawnHeight, 0]});
  return (
    <Animated.View
      ref={readAlways}
      role="status"
      aria-live="polite"
      pointerEvents="box-none"
      onLayout={({nativeEvent}) => setDrawnHeight(nativeEvent.layout.height)}
      style={[styles.slot, {minHeight: height, transform: [{translateY}]}]}
    >
      {request ? (
        <NotificationBody
          // Drawn anew, the same words are told again.
          key={count}
          message={request.message}
          additionalProps={request.additionalProps}
          onClose={() => isFree() && close()}
          onPress={() => {
            if (!isFree()) return;
            request.onPress?.();
            // A second tap, while the banner slides away, must not open the same screen again.
            request.onPress = undefined;
          }}
        />
      ) : null}
    </Animated.View>
  );
}

/** While the loader covers the app, a banner is there to be read, not to lead away. */
const isFree = () => !shownOverlays.size;

const styles = StyleSheet.create({
  slot: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    // Above an open sheet: what went wrong there is told here.
    zIndex: 1020,
    backgroundColor: 'rgba(255,255,255,0)',
  },
});
