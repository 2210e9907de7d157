import React from 'react';
import LottieView from 'lottie-react-native';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {useAnimationDocument, type AnimationSource} from './animationSource';

export interface AnimationPlayerProps {
  source: AnimationSource;
  loop?: boolean;
  /** The animation has run to its end. */
  onAnimationFinish?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Starts by itself. */
export function AnimationPlayer({
  source,
  loop = true,
  onAnimationFinish,
  style,
  testID,
}: AnimationPlayerProps) {
  const document = useAnimationDocument(source);
  if (!document) return <View style={style} testID={testID} />;
  return (
    <LottieView
      source={document as never}
      autoPlay
      loop={loop}
      style={style as never}
      testID={testID}
      onAnimationFinish={isCancelled => {
        if (!isCancelled) onAnimationFinish?.();
      }}
    />
  );
}
