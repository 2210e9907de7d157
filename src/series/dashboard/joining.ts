// Who may join a series, and until when.
import {BIG_DATE, convertToDateString, dayjs} from '../../core/dates';
import {ProgrammeState, RegistrationStatus} from '../../challenges/programmes/vocabulary';
import type {SeriesDetailsData} from '../seriesApi';
import {GAQRequirement} from '../vocabulary';

type Dates = Pick<SeriesDetailsData, 'registrationStartDate' | 'registrationEndDate' | 'seriesEndDate'>;

/** Days of the phone's own time zone. */
export function formatRegistrationPeriod(dates: Dates): string {
  const end = dates.registrationEndDate ?? dates.seriesEndDate;
  if (!end) return 'Always On';
  return [dates.registrationStartDate, end].map(date => convertToDateString(date, BIG_DATE)).join(' - ');
}

interface RejoinFacts extends Pick<SeriesDetailsData, 'seriesStartDate' | 'seriesEndDate' | 'durationDays'> {
  /** Missing counts as just now. */
  registeredAt?: string;
}

/** Who was withdrawn may come back on the days that a participation lasts. */
export function canUserRejoinSeries(facts: RejoinFacts, now: number): boolean {
  const {seriesStartDate, seriesEndDate, registeredAt, durationDays} = facts;
  const opening = Math.max(dayjs(seriesStartDate).valueOf(), dayjs(registeredAt ?? now).valueOf());
  const lastDay = dayjs(opening)
    .add(durationDays - 1, 'day')
    .endOf('day')
    .valueOf();
  const close = seriesEndDate ? Math.min(lastDay, dayjs(seriesEndDate).valueOf()) : lastDay;
  return now <= close;
}

export interface Registration {
  hasRegistered?: boolean;
  registrationStatus?: RegistrationStatus;
  registeredAt?: string;
}

type JoinLabel = 'Global-CTA-JoinNow' | 'Global_CTA-Rejoin-Programme' | 'Global-CTA-StartNow';

/** The text of the button that joins; without one there is nothing to join. */
export function joinLabel(
  details: SeriesDetailsData,
  {hasRegistered, registrationStatus, registeredAt}: Registration,
  now: number,
): JoinLabel | undefined {
  const isWithdrawn = registrationStatus === RegistrationStatus.WITHDRAWN;
  const canJoin = isWithdrawn ? canUserRejoinSeries({...details, registeredAt}, now) : !hasRegistered;
  if (!canJoin || details.seriesState === ProgrammeState.ENDED) return undefined;
  if (details.seriesState === ProgrammeState.NOT_STARTED) return 'Global-CTA-JoinNow';
  return isWithdrawn ? 'Global_CTA-Rejoin-Programme' : 'Global-CTA-StartNow';
}

export const lacksHealthDeclaration = ({
  gaqRequirement,
  isUserGaqValid,
}: Pick<SeriesDetailsData, 'gaqRequirement' | 'isUserGaqValid'>): boolean =>
  gaqRequirement === GAQRequirement.REQUIRED && !isUserGaqValid;
