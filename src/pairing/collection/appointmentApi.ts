import {AuthorizedHttpClient} from '../../api/httpClient';
import {AppointmentType, EligibleStatus} from './appointmentTypes';

export {AppointmentType, EligibleStatus};

/** A whole challenge record, which the pages of the challenge get as it came. */
export interface RequiredChallenge {
  id: string;
  name: string;
  /** "not_required", "optional" or "required". */
  gaqRequirement?: string;
  termsAndConditionsUrl: string;
  [field: string]: unknown;
}

export interface Eligibility {
  eligibleStatus?: EligibleStatus;
  requiredChallenge?: RequiredChallenge;
}

const paths: Record<AppointmentType, string> = {
  [AppointmentType.Collection]: 'make-appointment/collection-v3',
  [AppointmentType.Exchange]: 'make-appointment/exchange-tracker-v3',
  [AppointmentType.GeneralSupport]: 'make-appointment/general-support-v2',
};

const client = () => new AuthorizedHttpClient();

export const appointmentApi = {
  makeAppointment: (type: AppointmentType) => client().post<Eligibility | undefined>(paths[type], {}),
  /** `hidesProxy` keeps the booking site from offering to book for somebody else. */
  startAppointment: (type: AppointmentType, hidesProxy: boolean) =>
    client().get<{appointmentUrl?: string} | undefined>('make-appointment/start-appointment', {
      type,
      ...(hidesProxy && {hideProxy: 'true'}),
    }),
};
