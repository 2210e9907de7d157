import {client} from '../../api/httpClient';

/** What the user allows in Huawei's own settings. */
export enum HuaweiHealthPrivacyPermission {
  Granted = 1,
  Denied = 2,
  NotHealthUser = 3,
  Unknown = 4,
}

export const huaweiPrivacyApi = {
  fetchPrivacyPermissionStatus: () =>
    client().get<{status?: HuaweiHealthPrivacyPermission} | undefined>('/huawei/privacy-permission'),
};
