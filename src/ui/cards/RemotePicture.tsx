import React, {useState} from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ImageResizeMode,
  type ImageSourcePropType,
  type ImageURISource,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

/**
 * Accepts what can be shown: web addresses, pictures carried in the text, and files of the phone. In
 * the browser the app's own pictures are paths on its host.
 */
export function isValidImageItem({uri}: ImageURISource): boolean {
  if (!uri) return false;
  if (uri.startsWith('/')) return true;
  try {
    return /^(https?|data|file|content|blob):$/.test(new URL(encodeURI(uri)).protocol);
  } catch {
    return false;
  }
}

export type PictureSource = number | ImageURISource | ImageURISource[];

function canBeShown(source: PictureSource): boolean {
  if (typeof source === 'number') return true;
  const records = Array.isArray(source) ? source : [source];
  return records.length > 0 && records.every(record => record && isValidImageItem(record));
}

interface RemotePictureProps {
  source: PictureSource;
  /** Stands until the picture has come, and stays when it never does. */
  placeholder: ImageSourcePropType;
  resizeMode?: ImageResizeMode;
  /** Of the placeholder, where it isn't the picture's. */
  placeholderMode?: ImageResizeMode;
  /** Gives the size; its background shows through the picture. */
  style: StyleProp<ViewStyle>;
  testID?: string;
}

export function RemotePicture({
  source,
  placeholder,
  resizeMode = 'cover',
  placeholderMode = resizeMode,
  style,
  testID,
}: RemotePictureProps) {
  const [hasCome, setHasCome] = useState(false);
  const isPicture = canBeShown(source);
  const look = {resizeMode, style: styles.picture, accessibilityIgnoresInvertColors: true};
  return (
    <View style={[style, styles.frame]}>
      {hasCome && isPicture ? null : <Image {...look} source={placeholder} resizeMode={placeholderMode} />}
      {isPicture ? (
        <Image
          {...look}
          source={source}
          onLoad={() => setHasCome(true)}
          onError={() => setHasCome(false)}
          testID={testID}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {overflow: 'hidden'},
  // A picture of the app would otherwise keep its own size.
  picture: {position: 'absolute', width: '100%', height: '100%'},
});
