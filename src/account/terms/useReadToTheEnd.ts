import {useState} from 'react';
import type {LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent} from 'react-native';

const NEARLY = 20;

/** True, for good, once the end of a page has been on the screen. */
export function useReadToTheEnd() {
  const [isRead, setIsRead] = useState(false);
  const [visibleHeight, setVisibleHeight] = useState(0);
  /** Nothing until the page is drawn: its loader would pass for a short page. */
  const [pageEnd, setPageEnd] = useState<number>();

  const reachesEnd = (lowestSeen: number) => !!pageEnd && lowestSeen >= pageEnd - NEARLY;
  if (!isRead && reachesEnd(visibleHeight)) setIsRead(true);

  return {
    isRead,
    onPageLayout: ({nativeEvent: {layout}}: LayoutChangeEvent) => setPageEnd(layout.y + layout.height),
    scrollProps: {
      onLayout: ({nativeEvent}: LayoutChangeEvent) => setVisibleHeight(nativeEvent.layout.height),
      scrollEventThrottle: 16,
      onScroll({nativeEvent: {contentOffset, layoutMeasurement}}: NativeSyntheticEvent<NativeScrollEvent>) {
        if (reachesEnd(contentOffset.y + layoutMeasurement.height)) setIsRead(true);
      },
    },
  };
}
