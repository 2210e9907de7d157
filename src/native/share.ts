import {File, Paths} from 'expo-file-system';
import {shareAsync} from 'expo-sharing';

/** Opens the share sheet, under a title where it has one, with a base64 PNG picture, given as a data address. */
export async function sharePicture(dataUrl: string, dialogTitle?: string): Promise<void> {
  const file = new File(Paths.cache, 'tavrin-picture.png');
  await file.write(dataUrl.slice(dataUrl.indexOf(',') + 1), {encoding: 'base64'});
  await shareAsync(file.uri, {mimeType: 'image/png', UTI: 'public.png', dialogTitle});
}
