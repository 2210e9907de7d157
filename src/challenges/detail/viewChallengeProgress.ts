import {dayjs} from '../../core/dates';
import {Navigation, type RouteName} from '../../core/routeNames';
import {ChallengeStateStatus, SchemaVersion, type ChallengeInfo} from '../challenge';

/** Hours east of UTC at which programmes begin and end, wherever the phone is. */
export const TIME_OFFSET = 8;
export const DATE_FORMAT = 'D MMM YYYY';
/** What is no date stays as it came. */
export const programmeDate = (date = ''): string => {
  const day = dayjs(date);
  return date && day.isValid()
    ? dayjs(day.valueOf())
        .utcOffset(TIME_OFFSET * 60)
        .format(DATE_FORMAT)
    : date;
};

/** Where a member finds their progress. */
export function progressPageOf(challenge: ChallengeInfo): {route: RouteName; params?: object} {
  const {id, name, challengeState, keyName, schemaVersion, startDate, termsAndConditionsUrl} = challenge;
  if (challengeState === ChallengeStateStatus.NOT_STARTED)
    return {route: Navigation.ProgrammePreProgress, params: {name, startDate: programmeDate(startDate)}};
  if (keyName === 'intrinsic_badge') return {route: Navigation.BadgeChallengeProgressScreen};
  const isVersion2 = schemaVersion === SchemaVersion.VERSION2;
  return {
    route: isVersion2 ? Navigation.ChallengeProgressV2 : Navigation.ChallengeProgress,
    params: {
      challengeId: id,
      challengeName: name,
      userConsent: challenge.userConsent ?? true,
      termsConditionsUrl: termsAndConditionsUrl,
    },
  };
}
