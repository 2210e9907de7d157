// A photo from the camera or from the phone's library, made small enough to be sent. A browser offers its
// files for both.
import {ImageManipulator, SaveFormat} from 'expo-image-manipulator';
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker';
import {isBrowser} from './platform';

export interface PickedPhoto {
  uri: string;
  /** Without the prefix of a data address. */
  base64: string;
  /** Its MIME type. */
  type: string;
}

interface PhotoOptions {
  /** Pixels. A larger photo is reduced, and keeps its proportions. */
  maxWidth: number;
  maxHeight: number;
  /** From 0 to 1. */
  quality: number;
}

const sendable = new Set(['image/jpeg', 'image/png']);

/** Nothing when the user has cancelled. */
async function pick(
  launch: (options: ImagePickerOptions) => Promise<ImagePickerResult>,
  {maxWidth, maxHeight, quality}: PhotoOptions,
): Promise<PickedPhoto | undefined> {
  // A phone would turn its whole photo into text, only for us to reduce it.
  const {assets} = await launch({mediaTypes: ['images'], quality, base64: isBrowser});
  const [photo] = assets ?? [];
  if (!photo) return undefined;
  const {uri, width, height, base64, mimeType = ''} = photo;
  const scale = Math.min(1, maxWidth / width, maxHeight / height);
  if (scale === 1 && base64 && sendable.has(mimeType)) return {uri, base64, type: mimeType};

  const context = ImageManipulator.manipulate(uri);
  if (scale < 1) {
    const reduced = (length: number) => Math.max(1, Math.floor(length * scale));
    context.resize({width: reduced(width), height: reduced(height)});
  }
  const image = await context.renderAsync();
  const saved = await image.saveAsync({base64: true, compress: quality, format: SaveFormat.JPEG});
  if (!saved.base64) throw new Error('The photo could not be read');
  return {uri: saved.uri, base64: saved.base64, type: 'image/jpeg'};
}

export const PhotoPicker = {
  takePhoto: (options: PhotoOptions) => pick(launchCameraAsync, options),
  choosePhoto: (options: PhotoOptions) => pick(launchImageLibraryAsync, options),
};
