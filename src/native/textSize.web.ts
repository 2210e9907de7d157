// Browsers have a text size of their own, which reaches what is measured in "rem" alone. The bundler puts
// this module in place of the library's that gives each number of a style its unit (see metro.config.js).
import type {TextStyle} from 'react-native';

type WithUnit = (value: unknown, property?: string) => unknown;

const {default: withPixels} =
  require('react-native-web/dist/exports/StyleSheet/compiler/normalizeValueWithProperty') as {
    default: WithUnit;
  };

const USUAL_SIZE = 16;
const ofTexts = new Set(['fontSize', 'lineHeight']);

const withUnit: WithUnit = (value, property = '') =>
  ofTexts.has(property) && typeof value === 'number'
    ? `${value / USUAL_SIZE}rem`
    : withPixels(value, property);

export default withUnit;

/** How much larger than usual the reader wants texts; `public/index.html` sets the most. */
export const textScale = (): number =>
  parseFloat(getComputedStyle(document.documentElement).fontSize) / USUAL_SIZE;

/** For a text that the reader's setting must not enlarge. */
export const fixedTextSize = ({fontSize, lineHeight}: TextStyle): TextStyle =>
  ({fontSize: `${fontSize}px`, lineHeight: lineHeight && `${lineHeight}px`}) as object;
