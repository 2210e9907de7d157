import {useState} from 'react';
import type {LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent} from 'react-native';

const NEARLY = 20;

/** True, for good, once the end of a page has been on the screen. */
export function useReadToTheEnd() {
  const [isRead, setIsRead] = useState(false);
  const [isPageShown, setIsPageShown] = useState(false);
  const [visibleHeight, setVisibleHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const isShort = isPageShown && visibleHeight > 0 && contentHeight > 0 && contentHeight <= visibleHeight;
  if (isShort && !isRead) setIsRead(true);

  return {
    isRead,
    onPageShown: () => setIsPageShown(true),
    scrollProps: {
      onLayout: ({nativeEvent}: LayoutChangeEvent) => setVisibleHeight(nativeEvent.layout.height),
      onContentSizeChange: (_width: number, height: number) => setContentHeight(height),
      scrollEventThrottle: 16,
      onScroll({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) {
        const {layoutMeasurement, contentOffset, contentSize} = nativeEvent;
        const seen = layoutMeasurement.height + contentOffset.y;
        if (isPageShown && seen >= contentSize.height - NEARLY) setIsRead(true);
      },
    },
  };
}
