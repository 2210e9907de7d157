// What people have asked of their phone, which stops whatever moves by itself.
import {useEffect, useState} from 'react';
import {AccessibilityInfo} from 'react-native';

function useSetting(event: 'reduceMotionChanged' | 'screenReaderChanged', ask: () => Promise<boolean>) {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    let isWanted = true;
    const take = (answer: boolean) => isWanted && setIsOn(answer);
    // A phone that can't tell has no such wish.
    ask().then(take, () => undefined);
    const subscription = AccessibilityInfo.addEventListener(event, take);
    return () => {
      isWanted = false;
      subscription?.remove();
    };
  }, [event, ask]);
  return isOn;
}

const askForMotion = () => AccessibilityInfo.isReduceMotionEnabled();
const askForReader = () => AccessibilityInfo.isScreenReaderEnabled();

export const useReducedMotion = (): boolean => useSetting('reduceMotionChanged', askForMotion);
export const useScreenReader = (): boolean => useSetting('screenReaderChanged', askForReader);
