// The scroll view hands itself in as the child. A pull from the top refreshes. A mouse can't pull, so a
// small handle comes out at the top edge when the mouse is near or the keyboard reaches it.
import React, {useEffect, useEffectEvent, useRef, useState, type ReactNode} from 'react';
import {ActivityIndicator, Pressable, StyleSheet, View, type RefreshControlProps} from 'react-native';
import {announce} from './announce.web';
import {systemColours} from './systemColours.web';

const PULL_DISTANCE = 80;
const HANDLE_HEIGHT = 20;
const NEAR = 72;
/** The handle follows the finger at this share of its way. */
const FOLLOWING = 0.4;

type Props = Pick<RefreshControlProps, 'refreshing' | 'onRefresh' | 'progressViewOffset'> & {
  children?: ReactNode;
};

/** The list keeps its own style: it would count twice if the frame took it too. */
export function RefreshControl({refreshing, onRefresh, progressViewOffset = 0, children}: Props) {
  const refresh = () => {
    if (!refreshing) onRefresh?.();
  };
  const {frame, pulled, isAtTop, isMouseNear} = usePullFromTop(refresh, progressViewOffset);
  const [isFocused, setIsFocused] = useState(false);
  const wasRefreshing = useRef(refreshing);
  useEffect(() => {
    if (refreshing !== wasRefreshing.current) announce(refreshing ? 'Refreshing' : 'Refresh ended');
    wasRefreshing.current = refreshing;
  }, [refreshing]);
  const isOut = refreshing || pulled > 0 || isMouseNear || isFocused;
  return (
    <View ref={frame} style={styles.frame}>
      {children}
      {onRefresh && (isAtTop || refreshing) ? (
        <Pressable
          role="button"
          aria-label="Refresh"
          aria-busy={refreshing}
          disabled={refreshing}
          onPress={refresh}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={[styles.area, isOut ? styles.out : styles.in, {top: progressViewOffset}]}
        >
          <View style={[styles.handle, {height: HANDLE_HEIGHT + pulled * FOLLOWING}]}>
            {refreshing ? (
              <ActivityIndicator size={14} color={systemColours.action} aria-hidden />
            ) : (
              <RefreshSign />
            )}
          </View>
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * `pulled` is how far the finger has come from where the pull began, up to the distance that refreshes. `covered` is
 * how much of the list's top lies under something else.
 */
function usePullFromTop(onPulled: () => void, covered: number) {
  const frame = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const [isAtTop, setIsAtTop] = useState(true);
  const [isMouseNear, setIsMouseNear] = useState(false);
  const release = useEffectEvent(() => {
    setPulled(0);
    if (pulled === PULL_DISTANCE) onPulled();
  });

  useEffect(() => {
    const element = frame.current as unknown as HTMLElement;
    const list = () => element.firstElementChild as HTMLElement;
    const isListAtTop = () => list().scrollTop <= 0;
    let start: number | undefined;

    const listeners: Partial<Record<keyof HTMLElementEventMap, (event: Event) => void>> = {
      scroll: ({target}) => target === list() && setIsAtTop(isListAtTop()),
      touchstart(event) {
        start = isListAtTop() ? (event as TouchEvent).touches[0]?.clientY : undefined;
      },
      touchmove(event) {
        const now = (event as TouchEvent).touches[0]?.clientY;
        if (start === undefined || now === undefined) return;
        setPulled(isListAtTop() ? Math.min(PULL_DISTANCE, Math.max(0, now - start)) : 0);
      },
      touchend: () => release(),
      touchcancel: () => setPulled(0),
      pointermove(event) {
        const {pointerType, clientY} = event as PointerEvent;
        setIsMouseNear(
          pointerType === 'mouse' && clientY - element.getBoundingClientRect().top < covered + NEAR,
        );
      },
      pointerleave: () => setIsMouseNear(false),
    };
    // Scrolling doesn't bubble, so it is caught on its way down.
    const options = {capture: true, passive: true};
    const entries = Object.entries(listeners);
    for (const [name, listener] of entries) element.addEventListener(name, listener, options);
    return () => {
      for (const [name, listener] of entries) element.removeEventListener(name, listener, options);
    };
  }, [covered]);

  return {frame, pulled, isAtTop, isMouseNear};
}

const RefreshSign = () => (
  <svg width={12} height={12} viewBox="0 0 24 24" fill="none" stroke={systemColours.action} strokeWidth={3}>
    <path d="M20 12a8 8 0 1 1-2.5-5.8M20 2v6h-6" />
  </svg>
);

const styles = StyleSheet.create({
  // As a scroll view does by itself.
  frame: {flexGrow: 1, flexShrink: 1},
  area: {
    position: 'absolute',
    alignSelf: 'center',
    width: 44,
    height: 44,
    alignItems: 'center',
  },
  // Only what is seen of it takes a press: what lies under the rest can be reached.
  out: {pointerEvents: 'box-none'},
  in: {opacity: 0, pointerEvents: 'none'},
  handle: {
    width: 32,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: 3,
    borderWidth: 1,
    borderTopWidth: 0,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    borderColor: systemColours.line,
    backgroundColor: systemColours.surface,
  },
});
