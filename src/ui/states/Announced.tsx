// Every press and every answer is heard as well as seen: a view whose words are told when they change.
import React, {useEffect, useRef, useState} from 'react';
import {AccessibilityInfo, View, type ViewProps} from 'react-native';
import {platformUtils} from '../../native/platform';

// What comes together with its region is part of the page, and not told.
const A_FEW_FRAMES_MS = 50;

interface AnnouncedProps extends ViewProps {
  /** The words that the children show, or will show. */
  message?: string;
  /** For what comes onto the page together with its message. Otherwise only changes are told. */
  isNews?: boolean;
}

/** Leave it mounted while it has nothing to say: screen readers tell changes of a view that they know. */
export function Announced({message, isNews = false, children, ...view}: AnnouncedProps) {
  const [isKnown, setIsKnown] = useState(!isNews || platformUtils.isiOS());
  useEffect(() => {
    if (isKnown) return;
    const timer = setTimeout(() => setIsKnown(true), A_FEW_FRAMES_MS);
    return () => clearTimeout(timer);
  }, [isKnown]);

  const told = useRef(isNews ? undefined : message);
  useEffect(() => {
    if (message && message !== told.current) announceOnIPhone(message);
    told.current = message;
  }, [message]);

  return (
    // Android has no view for what only arranges others, and then nothing to listen to.
    <View {...view} collapsable={false} aria-live="polite">
      {isKnown ? children : null}
    </View>
  );
}

/** Only iPhones know no `aria-live`. The message waits until the pressed button has been read. */
export function announceOnIPhone(message: string): void {
  if (platformUtils.isiOS()) AccessibilityInfo.announceForAccessibilityWithOptions(message, {queue: true});
}
