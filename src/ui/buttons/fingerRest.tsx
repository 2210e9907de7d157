// What appears under the finger that has just pressed takes no press for a moment: the second tap of a double tap
// would answer what the user hasn't read yet. Only the place of the last press rests, the rest of the app doesn't.
import React, {useEffect, useState} from 'react';
import {StyleSheet, View, type GestureResponderEvent} from 'react-native';

const REST_MS = 300;
const FINGER = 80;

let lastPress = {x: -FINGER, y: -FINGER};
let cover: ((place: typeof lastPress) => void) | undefined;

/** Every control tells where it was pressed. A keyboard presses nowhere. */
export function noteFinger(event?: GestureResponderEvent): void {
  const {pageX: x, pageY: y} = event?.nativeEvent ?? {};
  if (x !== undefined && y !== undefined) lastPress = {x, y};
}

/** For each change of what lies there: another page, a sheet, a button that now means something else. */
export const restFinger = (): void => cover?.({...lastPress});

/** Mounted once at the root, above everything. */
export function FingerRest() {
  const [place, setPlace] = useState<typeof lastPress>();
  useEffect(() => {
    cover = setPlace;
    return () => {
      cover = undefined;
    };
  }, []);
  useEffect(() => {
    if (!place) return;
    const timer = setTimeout(() => setPlace(undefined), REST_MS);
    return () => clearTimeout(timer);
  }, [place]);
  if (!place) return null;
  return (
    <View
      aria-hidden
      collapsable={false}
      testID="resting-finger"
      style={[styles.cover, {left: place.x - FINGER / 2, top: place.y - FINGER / 2}]}
    />
  );
}

const styles = StyleSheet.create({
  // Almost transparent: iOS lets touches through what has no colour at all.
  cover: {position: 'absolute', zIndex: 3000, width: FINGER, height: FINGER, backgroundColor: '#00000001'},
});
