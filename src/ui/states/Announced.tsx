// Every press and every answer is heard as well as seen: a view whose words are told when they change.
import {NavigationContext} from '@react-navigation/native';
import React, {useContext, useEffect, useRef, useState} from 'react';
import {AccessibilityInfo, View, type ViewProps} from 'react-native';
import {noteGone} from '../../native/readingPlace';
import {platformUtils} from '../../native/platform';

// What comes together with its region is part of the page, and not told.
const A_FEW_FRAMES_MS = 50;

interface AnnouncedProps extends ViewProps {
  /** The words that the children show, or will show. */
  message?: string;
  /** For what comes onto the page together with its message. Otherwise only changes are told. */
  isNews?: boolean;
  /** While the change can be heard elsewhere. */
  isSilent?: boolean;
}

/** Leave it mounted while it has nothing to say: screen readers tell changes of a view that they know. */
export function Announced({message, isNews = false, isSilent = false, children, ...view}: AnnouncedProps) {
  const [isKnown, setIsKnown] = useState(!isNews);
  useEffect(() => {
    if (isKnown) return;
    const timer = setTimeout(() => setIsKnown(true), A_FEW_FRAMES_MS);
    return () => clearTimeout(timer);
  }, [isKnown]);

  // Whoever pressed a button that has gone may have been led here.
  useEffect(() => noteGone, []);

  // Android tells nothing of a screen that lies under another one.
  const navigation = useContext(NavigationContext);
  const told = useRef(isNews ? undefined : message);
  useEffect(() => {
    // A page on its way out may show for a moment what it has told before.
    if (!isKnown) return;
    const isHeard = !isSilent && (!navigation || navigation.isFocused());
    if (isHeard && message && message !== told.current) announceOnIPhone(message);
    told.current = message;
  }, [message, isKnown, isSilent, navigation]);

  return (
    // Android has no view for what only arranges others, and then nothing to listen to.
    <View {...view} collapsable={false} aria-live={isSilent ? undefined : 'polite'}>
      {isKnown || platformUtils.isiOS() ? children : null}
    </View>
  );
}

/** Only iPhones know no `aria-live`. The message waits until the pressed button has been read. */
export function announceOnIPhone(message: string): void {
  if (platformUtils.isiOS()) AccessibilityInfo.announceForAccessibilityWithOptions(message, {queue: true});
}
