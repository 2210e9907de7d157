import React, {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useState,
  type Ref,
} from 'react';
// Browsers get the base class of the player from here. It must come first.
import 'expo-modules-core';
import {useVideoPlayer, VideoView, type VideoPlayerStatus} from 'expo-video';
import type {StyleProp, ViewStyle} from 'react-native';

export interface VideoHandle {
  seek(seconds: number): void;
}

export interface VideoProps {
  ref?: Ref<VideoHandle>;
  url: string;
  isPaused: boolean;
  isMuted?: boolean;
  /** Begins again at the start whenever it ends. */
  loop?: boolean;
  /** Seconds. */
  startAt?: number;
  style?: StyleProp<ViewStyle>;
  /** Twice a second, with the seconds played. */
  onProgress?: (seconds: number) => void;
  /** True while it waits for more of the video. */
  onWaiting?: (isWaiting: boolean) => void;
  onEnd?: () => void;
  /** With the system's own message, if it has one. */
  onError?: (message: string) => void;
}

const BUFFER = {minBufferForPlayback: 2.5, preferredForwardBufferDuration: 50};

/** A video without controls. Another address is another video: give it a key. */
export function Video({
  ref,
  url,
  isPaused,
  isMuted = false,
  loop = false,
  startAt,
  style,
  ...on
}: VideoProps) {
  const [isReady, setIsReady] = useState(false);
  const player = useVideoPlayer(url, created => {
    created.bufferOptions = BUFFER;
    created.timeUpdateEventInterval = 0.5;
  });
  useImperativeHandle(ref, () => ({seek: seconds => void (player.currentTime = seconds)}), [player]);

  const follow = useEffectEvent((status: VideoPlayerStatus, message = '') => {
    on.onWaiting?.(status === 'loading');
    if (status === 'error') on.onError?.(message);
    if (status !== 'readyToPlay' || isReady) return;
    if (startAt) player.currentTime = startAt;
    setIsReady(true);
  });
  const progress = useEffectEvent((seconds: number) => on.onProgress?.(seconds));
  const end = useEffectEvent(() => on.onEnd?.());
  useEffect(() => {
    const subscriptions = [
      player.addListener('statusChange', ({status, error}) => follow(status, error?.message)),
      player.addListener('timeUpdate', ({currentTime}) => progress(currentTime)),
      player.addListener('playToEnd', () => end()),
    ];
    // It may have loaded before anybody listened.
    if (player.status !== 'idle') follow(player.status);
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, [player]);

  // Else a browser goes on telling the time for ever. Before the player itself is let go.
  useLayoutEffect(
    () => () => {
      player.timeUpdateEventInterval = 0;
      // Ends a download that hangs: a browser lets the next try wait for it.
      player.replace(null, true);
    },
    [player],
  );

  useEffect(() => {
    player.muted = isMuted;
    player.loop = loop;
  }, [player, isMuted, loop]);

  // Browsers refuse to play what hasn't loaded.
  useEffect(() => {
    if (!isReady) return;
    if (isPaused) return player.pause();
    // Phones don't begin again by themselves.
    const isAtEnd = player.duration > 0 && player.duration - player.currentTime < 0.1;
    if (isAtEnd) player.replay();
    else player.play();
  }, [player, isReady, isPaused]);

  return (
    <VideoView
      player={player}
      nativeControls={false}
      contentFit="contain"
      // Android's default surface can't lie over another video.
      surfaceType="textureView"
      style={style}
    />
  );
}
