import {Dimensions, StatusBar} from 'react-native';
import {initialWindowMetrics} from 'react-native-safe-area-context';
import {isTabletOrTv, platformUtils} from '../../native/platform';

export const isiOS = platformUtils.isiOS;

/** What the system covers of the window. Known from the start on phones; browsers cover nothing. */
const covered = initialWindowMetrics?.insets;

/** An iPhone without a home button: the system's line lies over the app's lower edge. */
export const isIphoneX = (): boolean => isiOS() && !isTabletOrTv() && !!covered?.bottom;
export const isiPhoneX = isIphoneX;

/** Read once at start; does not follow rotation. */
export const DEVICE_SIZE = (({width, height}) => ({width, height}))(Dimensions.get('window'));

export const HEADER_HEIGHT = 44;

export const STATUS_BAR_HEIGHT = covered?.top ?? StatusBar.currentHeight ?? 0;
