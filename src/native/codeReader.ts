// A picture of the phone's library, and the codes in it.
import {Camera} from 'expo-camera';
import {launchImageLibraryAsync} from 'expo-image-picker';
import {prepareCodeDecoder} from './codeDecoder';

export interface PickedCodes {
  didCancel: boolean;
  /** The texts of the codes. */
  barcodes: string[];
  /** What has read them, where the phone tells. */
  detector?: string;
}

/** An iPhone reads only QR codes here. */
async function readCodes(uri: string): Promise<string[]> {
  await prepareCodeDecoder();
  return (await Camera.scanFromURLAsync(uri, ['qr', 'code128'])).map(({data}) => data);
}

export async function pickPictureOfCode(): Promise<PickedCodes> {
  const {canceled, assets} = await launchImageLibraryAsync({mediaTypes: ['images'], quality: 1});
  const picture = assets?.[0];
  if (canceled || !picture) return {didCancel: true, barcodes: []};
  // A file that is no picture holds no code either.
  return {didCancel: false, barcodes: await readCodes(picture.uri).catch(() => [])};
}
