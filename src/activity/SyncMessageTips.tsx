import type {ReactElement} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

interface SyncMessageTipsProps {
  /** What the page is about: "steps", "sleep", or a challenge's own word. */
  tab: string;
  asyncTrackerNudge?: {description?: string};
  layout?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  screenName: string;
}

/** Says when the latest upload is still being worked on. Until the activity summary is here: nothing. */
export const SyncMessageTips = (_props: SyncMessageTipsProps): ReactElement | null => null;
