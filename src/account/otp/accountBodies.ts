/*
 * Builds the request bodies for creating an account and for sending another code, all from the
 * parameters of the code page's route. Both account bodies share a common part and add what their
 * way of signing up knows; the body for a new code stands apart.
 */
import {deviceInfoService} from '../../api/deviceInfoService';
import type {OtpRouteParams} from './otpRoute';

/** Fields that travel only when they are filled in. */
const optional = (fields: Record<string, string | undefined>) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value));

export interface EnteredCode {
  otpToken: string;
  otpInput: string;
}

/**
 * `optional` drops empty values as well as undefined ones: a blank `address` beside a `unitNo` of
 * '#01-02' leaves just `unitNo`. The fields listed directly, such as `postalCode`, are passed on
 * even when blank.
 */
const commonBody = (params: OtpRouteParams, code: EnteredCode) => ({
  ...code,
  clientId: 'tavr',
  nric: params.nric,
  mobileNumber: params.mobileNumber,
  userName: params.userName,
  postalCode: params.postalCode,
  gender: params.gender,
  termsAndConditionsConsent: params.termsAndConditionsConsent,
  ...optional({
    address: params.address,
    unitNo: params.unitNo,
    emergencyContactNumber: params.emergencyContactNumber,
  }),
});

export const manualAccountBody = (params: OtpRouteParams, code: EnteredCode) => ({
  ...commonBody(params, code),
  yearOfBirth: params.yearOfBirth,
});

/**
 * Asynchronous because the device's details have to be read first, unlike `manualAccountBody`. It
 * sends `dateOfBirth` where the manual body sends `yearOfBirth`.
 */
export async function singpassAccountBody(params: OtpRouteParams, code: EnteredCode) {
  const {
    userId,
    isSingpassVerified,
    state,
    dateOfBirth,
    maritalStatus,
    ethnicity,
    email,
    termsAndConditionsId,
  } = params;
  return {
    ...commonBody(params, code),
    userId,
    isSingpassVerified,
    state,
    dateOfBirth,
    maritalStatus,
    ethnicity,
    email,
    termsAndConditionsId,
    deviceInfo: await deviceInfoService.getDeviceInfoAsObject(),
  };
}

/**
 * Contains neither a token nor an entered code, and leaves out the optional address fields.
 */
export const resendBody = (params: OtpRouteParams) => ({
  userName: params.userName,
  nric: params.nric,
  mobileNumber: params.mobileNumber,
  yearOfBirth: params.yearOfBirth,
  postalCode: params.postalCode,
  gender: params.gender,
  termsAndConditionsConsent: params.termsAndConditionsConsent,
});
