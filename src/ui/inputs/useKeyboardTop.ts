import {useEffect, useState} from 'react';
import {Keyboard} from 'react-native';
import {isiOS} from '../theme/deviceMetrics';

/** Where the open keyboard begins, from the top of the screen. Browsers make room for it by themselves. */
export function useKeyboardTop(): number | undefined {
  const [top, setTop] = useState<number>();
  useEffect(() => {
    // Android tells only afterwards.
    const [show, hide] = isiOS()
      ? (['keyboardWillShow', 'keyboardWillHide'] as const)
      : (['keyboardDidShow', 'keyboardDidHide'] as const);
    const subscriptions = [
      Keyboard.addListener(show, ({endCoordinates}) => setTop(endCoordinates.screenY)),
      Keyboard.addListener(hide, () => setTop(undefined)),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, []);
  return top;
}
