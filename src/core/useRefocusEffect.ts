import {useEffect, useEffectEvent} from 'react';
import {useScreenNavigation} from './screenProps';

/** Runs each time the screen comes back from being covered; not when it first opens. Doesn't draw it for that. */
export function useRefocusEffect(operation: () => void): void {
  const navigation = useScreenNavigation();
  const comeBack = useEffectEvent(operation);

  useEffect(() => {
    let isCovered = !navigation.isFocused();
    const endings = [
      navigation.addListener('blur', () => (isCovered = true)),
      navigation.addListener('focus', () => {
        if (isCovered) comeBack();
        isCovered = false;
      }),
    ];
    return () => endings.forEach(end => end());
  }, [navigation]);
}
