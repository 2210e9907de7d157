import {useEffect, useState} from 'react';
import {AccessibilityInfo} from 'react-native';

/** Whether the person has asked the system for less motion. */
export function useReducedMotion(): boolean {
  const [isReduced, setIsReduced] = useState(false);
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setIsReduced, () => undefined);
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setIsReduced);
    return () => subscription?.remove();
  }, []);
  return isReduced;
}
