import {isInternetReachable} from '../../native/reachability';

export type VideoPlaybackErrorKind = 'NETWORK_ERROR' | 'VIDEO_SOURCE_ERROR' | 'VIDEO_PLAYER_INIT_ERROR';

/** The systems say nothing but a sentence about what went wrong. */
export async function getVideoPlaybackError(message: string): Promise<VideoPlaybackErrorKind> {
  const isReachable = await isInternetReachable().catch(() => undefined);
  if (!isReachable) return 'NETWORK_ERROR';
  return /unrecogni[sz]ed|unsupported|not supported|format|codec/i.test(message)
    ? 'VIDEO_SOURCE_ERROR'
    : 'VIDEO_PLAYER_INIT_ERROR';
}
