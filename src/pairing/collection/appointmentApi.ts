/*
 * Makes the two appointment requests: one asks whether the user may have an appointment of a type,
 * the other fetches the booking site's address. Either may come back without a body, as the types
 * say, so callers have to check for that.
 */
import {client, quietly} from '../../api/httpClient';
import type {ChallengeInfo} from '../../challenges/challenge';
import {AppointmentType, EligibleStatus} from './appointmentTypes';

export interface Eligibility {
  eligibleStatus?: EligibleStatus;
  requiredChallenge?: ChallengeInfo;
}

/**
 * A full `Record`, so a new appointment type without a path doesn't compile.
 */
const paths: Record<AppointmentType, string> = {
  [AppointmentType.Collection]: 'make-appointment/collection-v3',
  [AppointmentType.Exchange]: 'make-appointment/exchange-tracker-v3',
  [AppointmentType.GeneralSupport]: 'make-appointment/general-support-v2',
};

export const appointmentApi = {
  // The body is empty because the path alone tells the type.
  makeAppointment: (type: AppointmentType) => quietly().post<Eligibility | undefined>(paths[type], {}),
  /** `hidesProxy` keeps the booking site from offering to book for somebody else. */
  startAppointment: (type: AppointmentType, hidesProxy: boolean) =>
    client().get<{appointmentUrl?: string} | undefined>('make-appointment/start-appointment', {
      type,
      ...(hidesProxy && {hideProxy: 'true'}),
    }),
};
