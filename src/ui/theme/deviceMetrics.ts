import {Dimensions, StatusBar} from 'react-native';
import {isTabletOrTv, platformUtils} from '../../native/platform';

const NOTCH_SIZES = new Set([780, 812, 844, 852, 896, 926, 932]);

export const isiOS = platformUtils.isiOS;

/** An iPhone with a notch, told by its window size in points. */
export function isIphoneX(): boolean {
  const {width, height} = Dimensions.get('window');
  return isiOS() && !isTabletOrTv() && (NOTCH_SIZES.has(width) || NOTCH_SIZES.has(height));
}
export const isiPhoneX = isIphoneX;

/** Read once at start; does not follow rotation. */
export const DEVICE_SIZE = (({width, height}) => ({width, height}))(Dimensions.get('window'));

export const HEADER_HEIGHT = 44;

const IOS_STATUS_BAR = isIphoneX() ? 44 : 20;
export const STATUS_BAR_HEIGHT = isiOS() ? IOS_STATUS_BAR : (StatusBar.currentHeight ?? 0);
