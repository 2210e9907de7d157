/*
 * Plays one video and turns what goes wrong into an error the user can retry. There are two ways
 * to fail: a stall that outlasts the timeout counts as a network error, and a message from the
 * native player is sorted into a kind after a check of the connection. Either way the video gives
 * way to an error view, and the parent is told. Trying again mounts a new video at the last known
 * position and clears the error for the parent as well.
 */
import React, {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import {Image, StyleSheet, useWindowDimensions, View, type ViewStyle} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {WORKOUT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Video, type VideoHandle} from '../../native/video';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {WarningIcon} from '../../ui/icons/marks';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {ParaMed} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';
import {getVideoPlaybackError, type VideoPlaybackErrorKind} from './videoErrors';

export interface WorkoutVideoHandle {
  /** Ten seconds, or to the start. */
  rewind(): void;
}

interface WorkoutVideoPlayerProps {
  ref?: Ref<WorkoutVideoHandle>;
  videoURL: string;
  /** Milliseconds that the video may stall. */
  videoBufferTimeout: number;
  isPaused: boolean;
  isMuted?: boolean;
  loop?: boolean;
  onVideoEnd?: () => void;
  /** Undefined once the user tries again. */
  onVideoError?: (kind: VideoPlaybackErrorKind | undefined) => void;
}

const REWIND_SECONDS = 10;
/** Where the workout names no time: every video needs some to begin. */
const USUAL_TIMEOUT_MS = 15_000;

/** A video that says when it can't go on, and goes on from there. Another address needs another key. */
export function WorkoutVideoPlayer(props: WorkoutVideoPlayerProps) {
  const {ref, videoURL, videoBufferTimeout, isPaused, isMuted, loop, onVideoEnd, onVideoError} = props;
  const video = useRef<VideoHandle>(null);
  // A ref, since progress comes often and needn't cause a render. It outlives the error view,
  // because this component stays mounted while the video inside it doesn't.
  const played = useRef(0);
  const [startAt, setStartAt] = useState(0);
  // True from the start, so the timeout also covers a video that never begins.
  const [isWaiting, setIsWaiting] = useState(true);
  const [hasPicture, setHasPicture] = useState(false);
  /** What the system says about it. */
  const [trouble, setTrouble] = useState<string>();
  const [error, setError] = useState<VideoPlaybackErrorKind>();

  useImperativeHandle(ref, () => ({
    // From second 25 it goes to 15, from second 7 to 0 rather than to -3.
    rewind: () => video.current?.seek(Math.max(0, played.current - REWIND_SECONDS)),
  }));

  // As an effect event it calls the newest onVideoError without being a dependency. Otherwise a
  // parent passing a new function on each render would keep restarting the timer below.
  const fail = useEffectEvent((kind: VideoPlaybackErrorKind) => {
    setError(kind);
    onVideoError?.(kind);
  });
  // A paused video isn't expected to move, so pausing stops the timer; if it still waits on
  // resuming, the full time starts again.
  const isStalled = isWaiting && !isPaused && !error;
  useEffect(() => {
    if (!isStalled) return;
    // The operator has to be || because a workout that names no time arrives here as 0, which ??
    // would keep and so fail at once.
    const timer = setTimeout(() => fail('NETWORK_ERROR'), videoBufferTimeout || USUAL_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [isStalled, videoBufferTimeout]);
  useEffect(() => {
    if (trouble === undefined) return;
    let isWanted = true;
    // The check takes time, and the user may have tried again or moved on before it answers. The
    // cleanup then drops the late answer, so it can't bring an old error back.
    void getVideoPlaybackError(trouble).then(kind => isWanted && fail(kind));
    return () => {
      isWanted = false;
    };
  }, [trouble]);

  // Returning here unmounts the video, so trying again creates a new one that reads startAt: after
  // a failure at second 42 it begins at 42.
  if (error) {
    const tryAgain = () => {
      setStartAt(played.current);
      setHasPicture(false);
      setIsWaiting(true);
      // Without this, the same message coming a second time would leave the state unchanged, the
      // effect wouldn't run, and the failure would go unnoticed.
      setTrouble(undefined);
      setError(undefined);
      onVideoError?.(undefined);
    };
    return <VideoPlayerErrorView error={error} onTryAgain={tryAgain} />;
  }
  return (
    <Area>
      <Video
        ref={video}
        url={videoURL}
        isPaused={isPaused}
        isMuted={isMuted}
        loop={loop}
        startAt={startAt}
        style={styles.video}
        onProgress={seconds => {
          // Only a forward step proves that the video runs. A retry at second 42 may first report
          // 42 itself, which leaves the loader and the poster in place until a later second comes.
          // After rewinding from 25 to 15, the report of 15 merely lowers the mark, and 16 counts
          // again.
          if (seconds > played.current) {
            setIsWaiting(false);
            setHasPicture(true);
          }
          played.current = seconds;
        }}
        onWaiting={setIsWaiting}
        onEnd={onVideoEnd}
        onError={setTrouble}
      />
      {hasPicture ? null : (
        <Image
          source={AppAssets.images.icons.rewardsCataloguePlaceHolder}
          style={styles.poster}
          accessibilityIgnoresInvertColors
        />
      )}
      {isStalled ? <InlineLoader /> : null}
    </Area>
  );
}

const messages = {
  NETWORK_ERROR: 'Workout-VideoPlayer-Error-Network',
  VIDEO_SOURCE_ERROR: 'Workout-VideoPlayer-Error-VideoSource',
  VIDEO_PLAYER_INIT_ERROR: 'Workout-VideoPlayer-Error-PlayerInit',
} as const;

function VideoPlayerErrorView({error, onTryAgain}: {error: VideoPlaybackErrorKind; onTryAgain: () => void}) {
  const {t} = useTranslation(WORKOUT_MANAGEMENT);
  return (
    <Area style={styles.error}>
      {error === 'NETWORK_ERROR' ? (
        <Image source={AppAssets.images.icons.networkError} style={styles.picture} />
      ) : (
        <WarningIcon width={64} height={64} />
      )}
      <ParaMed
        weight={FontWeight.SemiBold}
        color={ColorName.White}
        text={t(messages[error])}
        textAlign="center"
      />
      <LinkMedButton
        text={t('Global-CTA-TryAgain')}
        onPress={onTryAgain}
        appAnalyticsId="Workout-Video-Player-TryAgainButton"
      />
    </Area>
  );
}

/** Of the window. Phones have room for the whole width; on wider screens the buttons below stay in sight. */
const GREATEST_HEIGHT = 0.69;

function Area({style, children}: {style?: ViewStyle; children: ReactNode}) {
  // In a window 800 high the limits are 552 for the height and 414 for the width, which keeps the
  // shape of 3 to 4. A phone 390 wide stays below both and uses its full width.
  const maxHeight = useWindowDimensions().height * GREATEST_HEIGHT;
  // Phones take the height from the whole width, whatever the greatest width is: both need their limit.
  const limits = {maxHeight, maxWidth: maxHeight * SHAPE};
  return <View style={[styles.area, limits, style]}>{children}</View>;
}

/** Width to height. */
const SHAPE = 3 / 4;

const styles = StyleSheet.create({
  area: {
    width: '100%',
    alignSelf: 'center',
    aspectRatio: SHAPE,
    borderRadius: Radius.Small,
    overflow: 'hidden',
    justifyContent: 'center',
    backgroundColor: ColorName.White,
  },
  // Browsers need both sides told.
  video: {position: 'absolute', width: '100%', height: '100%'},
  poster: {position: 'absolute', width: '100%', height: '100%', resizeMode: 'stretch'},
  error: {
    alignItems: 'center',
    gap: defaultSpacing(SpacingType.Medium),
    padding: defaultSpacing(SpacingType.Large),
    backgroundColor: ColorName.LinenDarkest,
  },
  picture: {width: 64, height: 64, resizeMode: 'contain'},
});
