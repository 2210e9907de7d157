import {daysAfter, type EventFilters} from '../exploreRules';

const withoutKey = (filters: EventFilters, key: string): EventFilters => {
  const {[key]: _, ...rest} = filters;
  return rest;
};

/** Sets what the choices give, and removes the keys of those that hold none. */
export const changeFilters = (filters: EventFilters, choices: EventFilters): EventFilters =>
  Object.entries(choices).reduce<EventFilters>((changed, [key, value]) => {
    const rest = withoutKey(changed, key);
    return value?.length ? {...rest, [key]: value} : rest;
  }, filters);

export function toggleOption(filters: EventFilters, type: string, value: string): EventFilters {
  const chosen = filters[type] ?? [];
  const isChosen = chosen.includes(value);
  return changeFilters(filters, {
    [type]: isChosen ? chosen.filter(other => other !== value) : [...chosen, value],
  });
}

export interface DayRange {
  startDate?: string;
  endDate?: string;
}

/** The first tap starts a range, the second ends it; an earlier day starts it anew. */
export const tapDay = ({startDate, endDate}: DayRange, day: string): DayRange =>
  startDate && !endDate && day >= startDate ? {startDate, endDate: day} : {startDate: day};

const notBefore = (today: string, day: string) => (day < today ? today : day);

/** Of both days; one alone is a range of one day. Days that have passed meanwhile become today. */
export const closedRange = ({startDate, endDate}: DayRange, today: string): [string, string] | undefined =>
  startDate ? [notBefore(today, startDate), notBefore(today, endDate ?? startDate)] : undefined;

interface DayMark {
  startingDay?: boolean;
  endingDay?: boolean;
}

export function markedDays({startDate, endDate = startDate}: DayRange): Record<string, DayMark> {
  const marks: Record<string, DayMark> = {};
  if (!startDate) return marks;
  for (let day = startDate; day <= endDate!; day = daysAfter(day, 1))
    marks[day] = {startingDay: day === startDate, endingDay: day === endDate};
  return marks;
}
