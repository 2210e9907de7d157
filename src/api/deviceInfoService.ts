/*
 * Collects what the phone tells about itself and the app, as a record or as lines of text made
 * from that record.
 */
import {getDefaultIfFails} from '../core/getDefaultIfFails';
import {TavrDeviceInfo} from '../native/deviceInfo';

export interface DeviceInfoRecord {
  brand: string;
  model: string;
  osVersion: string;
  appVersion: string;
}

const UNKNOWN = 'UNKNOWN';

export const deviceInfoService = {
  async getDeviceInfoAsObject(): Promise<DeviceInfoRecord> {
    // Each value has its own fallback, so one that can't be had leaves the other three intact.
    const appVersion = await getDefaultIfFails(TavrDeviceInfo.getAppVersion, UNKNOWN);
    const brand = await getDefaultIfFails(TavrDeviceInfo.getDeviceManufacturer, UNKNOWN);
    const model = await getDefaultIfFails(TavrDeviceInfo.getDeviceModel, UNKNOWN);
    const osVersion = await getDefaultIfFails(TavrDeviceInfo.getDeviceOSVersion, UNKNOWN);
    return {brand, model, osVersion, appVersion};
  },

  /** For the diagnostic report. */
  async getDeviceInfoAsText(): Promise<string> {
    // Called by the object's name and not through `this`, so the method also works when it is
    // passed on alone.
    const {brand, model, osVersion, appVersion} = await deviceInfoService.getDeviceInfoAsObject();
    return [
      `Device Manufacturer: ${brand}`,
      `Device Model: ${model}`,
      `Device OS Version: ${osVersion}`,
      `App Version: ${appVersion}`,
    ].join('\n');
  },
};
