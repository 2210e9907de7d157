import {RNTavrLibConfig} from './buildConfig';

const BROWSERS: [RegExp, string][] = [
  [/Edg\/([\d.]+)/, 'Edge'],
  [/Firefox\/([\d.]+)/, 'Firefox'],
  [/Chrome\/([\d.]+)/, 'Chrome'],
  [/Version\/([\d.]+).*Safari/, 'Safari'],
];

function browser(): {name: string; version: string} {
  for (const [pattern, name] of BROWSERS) {
    const version = pattern.exec(navigator.userAgent)?.[1];
    if (version) return {name, version};
  }
  return {name: 'Browser', version: 'unknown'};
}

/** The browser stands for the phone. */
export const TavrDeviceInfo = {
  getDeviceManufacturer: async () => 'Browser',
  getDeviceModel: async () => browser().name,
  getDeviceOSVersion: async () => browser().version,
  getAppVersion: async () => String(RNTavrLibConfig()?.APP_VERSION ?? '1.0.0'),
};
