import {Dimensions, type ScaledSize} from 'react-native';
import {textScale} from './textSize.web';

/**
 * The app's window is the column in which the page shows it, not the browser's. To be called before anybody
 * asks for a size: listeners hear of a change in their order, and all share the record that is mended here.
 */
export function measureColumn(column: HTMLElement): void {
  const mend = ({window}: {window: ScaledSize}) =>
    Object.assign(window, {width: column.clientWidth, height: column.clientHeight, fontScale: textScale()});
  mend({window: Dimensions.get('window')});
  Dimensions.addEventListener('change', mend);
}
