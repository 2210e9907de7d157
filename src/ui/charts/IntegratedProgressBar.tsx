// A day's metrics as one half circle, a segment for each, around a message.
import React, {useEffect, useRef, useState} from 'react';
import {Animated, Easing, Image, StyleSheet, View} from 'react-native';
import Svg, {G, Path} from 'react-native-svg';
import {isDeepEqual} from '../../core/equality';
import {useReducedMotion} from '../../native/assistance';
import {isBrowser} from '../../native/platform';
import {isValidImageItem} from '../cards/RemotePicture';
import {ParaLarge} from '../text/text';
import {ColorName, FontWeight} from '../theme/theme';
import {arcPath, halfCircle, markerPath, segmentOf, type ArcProperties} from './arcGeometry';

/**
 * Segments take equal parts of the half circle, whatever their number, and follow the order of the
 * array from the left end over the top to the right.
 */
export interface ArcSegment {
  /** More than 100 fills the segment, and no more. */
  progressPercentage: number;
  /**
   * At a fifth of its strength it also draws the track under the whole segment, so a segment
   * without progress can still be seen.
   */
  color: string;
  /**
   * For the filled part and for the marker after this segment. Without it the fill takes `color`,
   * but the marker takes a linen tone.
   */
  strokeColor?: string;
}

interface IntegratedProgressBarProps {
  data: ArcSegment[];
  width: number;
  /**
   * Left out where `width` is below `minWidth`. It gets two lines, or one when a picture stands
   * above it.
   */
  message?: string;
  /** Of a picture above the message. */
  assetURL?: string;
  arcProperties?: ArcProperties;
  showAnimation?: boolean;
}

/**
 * The drawing is wider than `width` by two strokes until it meets `maxWidth`: 300 gives 300 + 24 =
 * 324, and from 476 on it stays at 500.
 */
const FULL_SIZE: ArcProperties = {
  minWidth: 234,
  maxWidth: 500,
  markerLength: 12,
  arcStrokeWidth: 12,
  markerStrokeWidth: 2,
};
const TRACK_OPACITY = 0.2;

export function IntegratedProgressBar({
  data,
  width,
  message,
  assetURL,
  arcProperties = FULL_SIZE,
  showAnimation = true,
}: IntegratedProgressBarProps) {
  // The hook has to stand first: behind `showAnimation &&` it would be skipped whenever that is
  // false, and React needs the same hooks in each render.
  const isMoving = !useReducedMotion() && showAnimation;
  const {progress, messageOpacity} = useArcAnimation(data, isMoving);
  const {arcStrokeWidth, markerStrokeWidth, markerLength, minWidth} = arcProperties;
  const circle = halfCircle(width, arcProperties);
  const {diameter, radius} = circle;
  const line = {strokeWidth: arcStrokeWidth, strokeLinecap: 'round', fill: 'none'} as const;
  const hasPicture = !!assetURL && isValidImageItem({uri: assetURL});

  return (
    <View style={styles.frame}>
      <Svg width={diameter} height={diameter / 2} viewBox={`0 0 ${diameter} ${diameter / 2}`} aria-hidden>
        {data.map(({progressPercentage, color, strokeColor}, index) => {
          // The angles are already shortened at both ends, because the round line ends reach half
          // a stroke beyond the path.
          const {start, end} = segmentOf(index, data.length, radius, arcStrokeWidth);
          // Capped after the multiplication, so a segment of 150 grows at its own pace and is full
          // at two thirds of the animation. A share of zero or less draws no path, since round
          // ends would leave a dot.
          const share = Math.min(progressPercentage * progress, 100) / 100;
          return (
            <G key={index}>
              <Path d={arcPath(start, end, circle)} stroke={color} strokeOpacity={TRACK_OPACITY} {...line} />
              {share > 0 ? (
                <Path
                  d={arcPath(start, start + share * (end - start), circle)}
                  stroke={strokeColor ?? color}
                  {...line}
                />
              ) : null}
              {index < data.length - 1 ? (
                <Path
                  d={markerPath(index, data.length, circle, markerLength)}
                  stroke={strokeColor ?? ColorName.LinenDarkest}
                  strokeWidth={markerStrokeWidth}
                  strokeLinecap="round"
                />
              ) : null}
            </G>
          );
        })}
      </Svg>
      <View style={[styles.middle, !hasPicture && styles.textAlone]}>
        {hasPicture ? (
          <Image
            source={{uri: assetURL}}
            resizeMode="contain"
            style={styles.picture}
            accessibilityIgnoresInvertColors
            testID="arc-animation"
          />
        ) : null}
        {message && width >= minWidth ? (
          <Animated.View style={{opacity: isMoving ? messageOpacity : 1}}>
            <ParaLarge
              text={message}
              weight={FontWeight.ExtraBold}
              textAlign="center"
              numberOfLines={hasPicture ? 1 : 2}
            />
          </Animated.View>
        ) : null}
      </View>
    </View>
  );
}

/** The arcs fill whenever their data is other data; the message comes in after the first time, and stays. */
function useArcAnimation(data: ArcSegment[], isMoving: boolean) {
  // A copy of `arc` in state: the paths are strings worked out while rendering, so each step of
  // the animation has to render again.
  const [progress, setProgress] = useState(0);
  const [arc] = useState(() => new Animated.Value(0));
  const [messageOpacity] = useState(() => new Animated.Value(0));
  // The data last animated. It is a ref, as writing it must not cause a render.
  const animated = useRef<ArcSegment[]>(undefined);

  // Subscribed before the effect below starts the animation, so that no step is missed. On
  // unmounting, the listener goes and the arc stops, and no state is set afterwards.
  useEffect(() => {
    const id = arc.addListener(({value}) => setProgress(value));
    return () => {
      arc.removeListener(id);
      arc.stopAnimation();
    };
  }, [arc]);

  useEffect(() => {
    // Compared by content, since a parent may build an equal array in each render, which would
    // start the arcs again. Data that arrives while motion is off isn't noted, so it is animated
    // once motion is on.
    if (!isMoving || isDeepEqual(data, animated.current)) return;
    animated.current = data;
    // Only the arcs go back to zero. The message's opacity is left as it is, so once it has
    // reached 1 it stays there through later runs. Its delay of 1100 is the arcs' delay and
    // duration together.
    arc.setValue(0);
    Animated.parallel([
      // Drawn by the script, so the phone's own animations would only report back to it.
      Animated.timing(arc, {
        toValue: 1,
        delay: 100,
        duration: 1000,
        easing: Easing.ease,
        useNativeDriver: false,
      }),
      Animated.timing(messageOpacity, {
        toValue: 1,
        delay: 1100,
        duration: 1000,
        useNativeDriver: !isBrowser,
      }),
    ]).start();
  }, [data, isMoving, arc, messageOpacity]);

  // Without motion the arcs are full at once, wherever `arc` stands.
  return {progress: isMoving ? progress : 1, messageOpacity};
}

const styles = StyleSheet.create({
  frame: {alignItems: 'center'},
  middle: {
    position: 'absolute',
    top: '25%',
    left: '25%',
    width: '50%',
    height: '80%',
    pointerEvents: 'none',
  },
  // Below the markers, which would touch a wide text.
  textAlone: {justifyContent: 'center'},
  picture: {width: '75%', height: '60%', alignSelf: 'center'},
});
