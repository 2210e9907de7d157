import {KTLRNLogger} from '../../core/logger';
import {sharePicture} from '../../native/share';

const PNG_ADDRESS = /^data:image\/png;base64,/;

/** Opens the phone's share sheet with a picture from a web page. Pages may share PNG pictures only. */
export async function open({url}: {url: string}): Promise<void> {
  if (!PNG_ADDRESS.test(url)) {
    KTLRNLogger.error('share failed', 'File type not allowed');
    throw new Error('File type not allowed');
  }
  try {
    await sharePicture(url);
    KTLRNLogger.info('share success', 'The share sheet has closed');
  } catch (error) {
    KTLRNLogger.error('share failed', String(error));
    throw error;
  }
}
