import type {TextStyle} from 'react-native';

/** Phones are told with the text itself that their font-size setting doesn't enlarge it. */
export const fixedTextSize = (_typography: TextStyle): TextStyle | undefined => undefined;
