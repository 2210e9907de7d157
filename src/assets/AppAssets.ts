// The one registry through which screens reach pictures, animations and font families. Its keys are
// fixed: the back end sends some of them by name. The files behind them are drawn by scripts/pictures.
import {images} from './images';

export const AppAssets = {
  images,
  fonts: {
    robotoCondensed: 'Roboto-Condensed',
    robotoMediumItalic: 'Roboto-MediumItalic',
    robotoBoldCondensed: 'Roboto-BoldCondensed',
    robotoBoldCondensedItalic: 'Roboto-BoldCondensedItalic',
    robotoRegular: 'Roboto-Regular',
    robotoMedium: 'Roboto-Medium',
    robotoLight: 'Roboto-Light',
    robotoBlack: 'Roboto-Black',
    robotoThin: 'Roboto-Thin',
    robotoCondensedItalic: 'Roboto-CondensedItalic',
    robotoItalic: 'Roboto-Italic',
    robotoBold: 'Roboto-Bold',
    robotoBlackItalic: 'Roboto-BlackItalic',
    robotoThinItalic: 'Roboto-ThinItalic',
    robotoBoldItalic: 'Roboto-BoldItalic',
    robotoLightItalic: 'Roboto-LightItalic',
    zonaProExtraBold: 'ZonaPro-ExtraBold',
    zonaProRegular: 'ZonaPro-Regular',
    zonaProSemiBold: 'ZonaPro-SemiBold',
  },
} as const;
