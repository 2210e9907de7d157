// The scroll view hands itself in as the child. A pull from the top refreshes, and so does a small
// button, because a mouse can't pull.
import React, {useRef, type ReactNode} from 'react';
import {ActivityIndicator, Pressable, StyleSheet, Text, View, type RefreshControlProps} from 'react-native';

const PULL_DISTANCE = 80;

interface TouchLike {
  nativeEvent: {pageY: number};
  currentTarget: unknown;
}

export function RefreshControl({
  refreshing,
  onRefresh,
  children,
  style,
}: RefreshControlProps & {children?: ReactNode}) {
  const pullStart = useRef<number | null>(null);
  const touches = {
    onTouchStart({nativeEvent, currentTarget}: TouchLike) {
      const list = (currentTarget as HTMLElement).lastElementChild;
      pullStart.current = list && list.scrollTop <= 0 ? nativeEvent.pageY : null;
    },
    onTouchEnd({nativeEvent}: TouchLike) {
      const pulled = pullStart.current !== null && nativeEvent.pageY - pullStart.current > PULL_DISTANCE;
      pullStart.current = null;
      if (pulled && !refreshing) onRefresh?.();
    },
  };
  return (
    <View style={[style, styles.frame]} {...touches}>
      <Pressable
        role="button"
        aria-label="Refresh"
        aria-busy={refreshing}
        disabled={refreshing}
        onPress={() => onRefresh?.()}
        style={styles.area}
      >
        <View style={styles.button}>
          {refreshing ? <ActivityIndicator size={14} color="#1266B8" /> : <Text style={styles.sign}>↻</Text>}
        </View>
      </Pressable>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {flex: 1},
  area: {
    position: 'absolute',
    top: 0,
    right: 0,
    zIndex: 5,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  button: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
  },
  sign: {fontSize: 16, lineHeight: 20, color: '#1266B8'},
});
