import React, {useEffect, useRef} from 'react';
import {View} from 'react-native';
import type {AnimationPlayerProps} from './animationPlayer';
import {useAnimationDocument} from './animationSource';

export function AnimationPlayer({
  source,
  loop = true,
  onAnimationFinish,
  style,
  testID,
}: AnimationPlayerProps) {
  const document = useAnimationDocument(source);
  const host = useRef<View>(null);
  const onFinish = useRef(onAnimationFinish);
  useEffect(() => {
    onFinish.current = onAnimationFinish;
  });

  useEffect(() => {
    if (!document) return;
    let isShown = true;
    let stop = () => {};
    const play = async () => {
      // A chunk of its own: the first screen doesn't wait for the player.
      const {default: player} = await import('lottie-web/build/player/lottie_light');
      if (!isShown) return;
      const animation = player.loadAnimation({
        container: host.current as unknown as Element,
        renderer: 'svg',
        loop,
        autoplay: true,
        // The player writes into the document it is given.
        animationData: structuredClone(document),
      });
      animation.addEventListener('complete', () => onFinish.current?.());
      stop = () => animation.destroy();
    };
    // Without a player there is no picture, but whoever waits for its end must go on.
    play().catch(() => isShown && !loop && onFinish.current?.());
    return () => {
      isShown = false;
      stop();
    };
  }, [document, loop]);

  return <View ref={host} style={style} testID={testID} aria-hidden />;
}
