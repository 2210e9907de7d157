import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {isiOS} from './deviceMetrics';

/** Android draws its own buttons over the app's lower edge. On iPhones the controls there leave room for it themselves. */
export function useSystemButtonsHeight(): number {
  const {bottom} = useSafeAreaInsets();
  return isiOS() ? 0 : bottom;
}

/** iPhones draw the line that leads home over a page's lower edge. */
export function useHomeLineHeight(): number {
  const {bottom} = useSafeAreaInsets();
  return isiOS() ? bottom : 0;
}
