/*
 * Shows pages side by side in a paging scroll view that can be swiped round without end. Scrolling
 * drives the fade and scale of the pages straight from the offset, and each scroll event also
 * restarts a short timer; when that runs out, settle works out the page, jumps from a copy to its
 * original and reports a change. The current page is kept in a ref, which autoplay and the width
 * effect read too.
 */
import React, {useEffect, useMemo, useRef, type ReactNode} from 'react';
import {
  Animated,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';
import {isBrowser} from '../native/platform';

interface CarouselProps<Item> {
  data: readonly Item[];
  width: number;
  renderItem: (item: Item, index: number) => ReactNode;
  /** Turns by itself; loops from the last page to the first. */
  autoPlayMs?: number;
  onSnap?: (index: number) => void;
  testID?: string;
}

const RESTING_SCALE = 0.92;
const RESTING_OPACITY = 0.7;
// Browsers don't tell when a swipe has come to rest.
const REST_MS = 100;

/** One page at a time, endless by a copy of the last page before the first and of the first after the last. */
export function Carousel<Item>({data, width, renderItem, autoPlayMs, onSnap, testID}: CarouselProps<Item>) {
  const count = data.length;
  // For A, B, C this is [C, A, B, C, A]: the real pages have slots 1 to 3, and slot minus 1 is the
  // index in data.
  const slides = [data[count - 1]!, ...data, data[0]!];
  const scroller = useRef<ScrollView>(null);
  const slot = useRef(1);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const offset = useMemo(() => new Animated.Value(width), [width]);
  const go = (to: number, animated: boolean) => scroller.current?.scrollTo({x: to * width, animated});

  useEffect(() => {
    // Brings slot 1 into view at the start, where offset 0 would show a copy, and keeps the page
    // when the width changes.
    const timer = setTimeout(() => scroller.current?.scrollTo({x: slot.current * width, animated: false}), 0);
    return () => clearTimeout(timer);
  }, [width]);

  useEffect(() => {
    if (!autoPlayMs) return;
    const timer = setInterval(
      () => scroller.current?.scrollTo({x: (slot.current + 1) * width, animated: true}),
      autoPlayMs,
    );
    return () => clearInterval(timer);
  }, [autoPlayMs, width]);
  useEffect(() => () => clearTimeout(rest.current), []);

  const settle = (x: number) => {
    let now = Math.round(x / width);
    // With three items slot 0 becomes 3 and slot 4 becomes 1. The jump isn't animated, so the
    // change from copy to original goes unnoticed.
    if (now === 0 || now === count + 1) {
      now = now ? 1 : count;
      go(now, false);
    }
    // The jump may scroll and settle again; this check keeps the page from being reported twice.
    if (now === slot.current) return;
    slot.current = now;
    onSnap?.(now - 1);
  };
  const onScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => settle(nativeEvent.contentOffset.x), REST_MS);
  };

  return (
    <Animated.ScrollView
      ref={scroller as never}
      horizontal
      pagingEnabled
      testID={testID}
      style={[styles.carousel, {width}]}
      showsHorizontalScrollIndicator={false}
      disableIntervalMomentum
      scrollEventThrottle={16}
      onScroll={Animated.event([{nativeEvent: {contentOffset: {x: offset}}}], {
        useNativeDriver: !isBrowser,
        listener: onScroll,
      })}
    >
      {slides.map((item, index) => {
        // Halfway between two pages both have a scaleX of 0.96 and an opacity of 0.85.
        const inputRange = [(index - 1) * width, index * width, (index + 1) * width];
        const between = (resting: number) =>
          offset.interpolate({inputRange, outputRange: [resting, 1, resting], extrapolate: 'clamp'});
        const isCopy = index === 0 || index === count + 1;
        return (
          <View key={index} style={{width}} aria-hidden={isCopy}>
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
}

const styles = StyleSheet.create({
  carousel: {flexGrow: 0},
});
