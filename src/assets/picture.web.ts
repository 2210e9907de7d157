import {PixelRatio} from 'react-native';

const isDenseScreen = PixelRatio.get() > 1;

/**
 * For browsers the bundler names only the smallest of a picture's files, which is blurred on a phone.
 * The one of twice its size is sharp enough on every dense screen.
 */
export const picture = <Source extends {uri: string}>(source: Source): Source =>
  isDenseScreen ? {...source, uri: source.uri.replace(/(?=\.\w+$)/, '@2x')} : source;
