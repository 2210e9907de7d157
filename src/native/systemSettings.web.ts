import {Alert} from './alert.web';

const explain = async (): Promise<void> =>
  Alert.alert('Browser settings', 'Allow this page in your browser’s site settings, then come back.');

/** A page can't open the browser's settings, so it says where they are. */
export const TavrLibSettings = {openSettings: explain, openLocationServices: explain};
