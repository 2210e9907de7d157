// Font files by the family name under which they are registered.

/** The app's own texts; loaded at start. */
export const coreFontFiles = {
  'ZonaPro-ExtraBold': require('./fonts/ZonaPro-ExtraBold.ttf'),
  'ZonaPro-Regular': require('./fonts/ZonaPro-Regular.ttf'),
  'ZonaPro-SemiBold': require('./fonts/ZonaPro-SemiBold.ttf'),
};

/** For the few screens that name them; each loads what it shows. */
export const robotoFontFiles = {
  'Roboto-Black': require('./fonts/Roboto-Black.ttf'),
  'Roboto-BlackItalic': require('./fonts/Roboto-BlackItalic.ttf'),
  'Roboto-Bold': require('./fonts/Roboto-Bold.ttf'),
  'Roboto-BoldCondensed': require('./fonts/Roboto-BoldCondensed.ttf'),
  'Roboto-BoldCondensedItalic': require('./fonts/Roboto-BoldCondensedItalic.ttf'),
  'Roboto-BoldItalic': require('./fonts/Roboto-BoldItalic.ttf'),
  'Roboto-Condensed': require('./fonts/Roboto-Condensed.ttf'),
  'Roboto-CondensedItalic': require('./fonts/Roboto-CondensedItalic.ttf'),
  'Roboto-Italic': require('./fonts/Roboto-Italic.ttf'),
  'Roboto-Light': require('./fonts/Roboto-Light.ttf'),
  'Roboto-LightItalic': require('./fonts/Roboto-LightItalic.ttf'),
  'Roboto-Medium': require('./fonts/Roboto-Medium.ttf'),
  'Roboto-MediumItalic': require('./fonts/Roboto-MediumItalic.ttf'),
  'Roboto-Regular': require('./fonts/Roboto-Regular.ttf'),
  'Roboto-Thin': require('./fonts/Roboto-Thin.ttf'),
  'Roboto-ThinItalic': require('./fonts/Roboto-ThinItalic.ttf'),
};

/** Every family of the registry. */
export const fontFiles = {...coreFontFiles, ...robotoFontFiles};
