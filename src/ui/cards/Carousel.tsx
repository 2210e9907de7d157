import React, {
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
  type ReactNode,
} from 'react';
import {
  Animated,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';
import {useIsScreenFocused} from '../../core/screenProps';
import {useReducedMotion, useScreenReader} from '../../native/assistance';
import {isBrowser} from '../../native/platform';

interface CarouselProps<Item> {
  data: readonly Item[];
  width: number;
  renderItem: (item: Item, index: number) => ReactNode;
  /** Turns by itself while it is in sight, unless somebody holds it, reads it aloud or has asked for less motion. */
  autoPlayMs?: number;
  onSnap?: (index: number) => void;
  testID?: string;
}

const RESTING_SCALE = 0.92;
const RESTING_OPACITY = 0.7;
// Browsers don't tell when a swipe has come to rest.
const REST_MS = 100;
// Browsers would let the keyboard into the copies, though nobody is told of them.
const OUT_OF_REACH = {inert: true};

/** One page at a time, endless by a copy of the last page before the first and of the first after the last. */
export function Carousel<Item>({data, width, renderItem, autoPlayMs, onSnap, testID}: CarouselProps<Item>) {
  const count = data.length;
  const slides = [data[count - 1]!, ...data, data[0]!];
  const scroller = useRef<ScrollView>(null);
  const slot = useRef(1);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const {isInUse, holders} = useHolders();
  const offset = useMemo(() => new Animated.Value(width), [width]);
  const go = (to: number, animated: boolean) => scroller.current?.scrollTo({x: to * width, animated});

  const tellPage = useEffectEvent((page: number) => onSnap?.(page));
  useLayoutEffect(() => {
    // The page that was shown may be gone.
    if (slot.current > count) {
      slot.current = count;
      tellPage(count - 1);
    }
    // Before the first paint, which would otherwise show the copy. Phones follow `contentOffset`.
    scroller.current?.scrollTo({x: slot.current * width, animated: false});
  }, [width, count]);

  useEffect(() => () => clearTimeout(rest.current), []);

  const settle = (x: number) => {
    let now = Math.round(x / width);
    if (now === 0 || now === count + 1) {
      now = now ? 1 : count;
      go(now, false);
    }
    if (now === slot.current) return;
    slot.current = now;
    onSnap?.(now - 1);
  };
  const onScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => settle(nativeEvent.contentOffset.x), REST_MS);
  };

  const carousel = (
    <Animated.ScrollView
      ref={scroller as never}
      horizontal
      pagingEnabled
      testID={testID}
      style={[styles.carousel, {width}]}
      showsHorizontalScrollIndicator={false}
      disableIntervalMomentum
      scrollEventThrottle={16}
      contentOffset={{x: width, y: 0}}
      // Browsers can't scroll what another screen covers, so it finds its place when it is seen again.
      onLayout={() => go(slot.current, false)}
      // Without a control inside, browsers let the keyboard stop here.
      {...(isBrowser && {role: 'group', 'aria-label': 'Slides'})}
      {...holders}
      onScroll={Animated.event([{nativeEvent: {contentOffset: {x: offset}}}], {
        useNativeDriver: !isBrowser,
        listener: onScroll,
      })}
    >
      {slides.map((item, index) => {
        const inputRange = [(index - 1) * width, index * width, (index + 1) * width];
        const between = (resting: number) =>
          offset.interpolate({inputRange, outputRange: [resting, 1, resting], extrapolate: 'clamp'});
        const isCopy = index === 0 || index === count + 1;
        return (
          <View key={index} style={{width}} aria-hidden={isCopy} {...(isCopy && OUT_OF_REACH)}>
            <Animated.View
              style={{opacity: between(RESTING_OPACITY), transform: [{scaleX: between(RESTING_SCALE)}]}}
            >
              {renderItem(item, (index - 1 + count) % count)}
            </Animated.View>
          </View>
        );
      })}
    </Animated.ScrollView>
  );
  return (
    <>
      {carousel}
      {autoPlayMs ? (
        <AutoPlay everyMs={autoPlayMs} turn={() => isInUse(autoPlayMs) || go(slot.current + 1, true)} />
      ) : null}
    </>
  );
}

/** Draws nothing: a screen that is covered needn't draw its pages anew to hold them still. */
function AutoPlay({everyMs, turn}: {everyMs: number; turn: () => void}) {
  const isInSight = useIsScreenFocused();
  const isStill = [useReducedMotion(), useScreenReader(), !isInSight].includes(true);
  const turnNow = useEffectEvent(turn);
  useEffect(() => {
    if (isStill) return;
    const timer = setInterval(() => turnNow(), everyMs);
    return () => clearInterval(timer);
  }, [everyMs, isStill]);
  return null;
}

/** Whoever has a finger, the mouse or the keyboard on the carousel wants to read it, and a while longer. */
function useHolders() {
  const holds = useRef(new Set<string>());
  const releasedAt = useRef(-Infinity);
  const isInUse = useCallback(
    (forMs: number) => holds.current.size > 0 || Date.now() - releasedAt.current < forMs,
    [],
  );
  const holders = useMemo(() => {
    const hold = (by: string) => () => void holds.current.add(by);
    const release = (by: string) => () => {
      holds.current.delete(by);
      releasedAt.current = Date.now();
    };
    return {
      onTouchStart: hold('finger'),
      onTouchEnd: release('finger'),
      onTouchCancel: release('finger'),
      onFocus: hold('keyboard'),
      onBlur: release('keyboard'),
      onMouseEnter: hold('mouse'),
      onMouseLeave: release('mouse'),
    };
  }, []);
  return {isInUse, holders};
}

const styles = StyleSheet.create({
  carousel: {flexGrow: 0},
});
