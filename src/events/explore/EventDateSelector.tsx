/*
 * Offers a row of tabs, one for each day from the start date on, and reports the day chosen; the
 * selection itself is kept by the caller.
 */
import React from 'react';
import {joinWithDelimiter} from '../../core/text';
import {Tab} from '../../ui/tabs/Tab';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {DAYS_AHEAD, daysAfter, getDate} from './exploreRules';

interface EventDateSelectorProps {
  startDate: string;
  /**
   * Compared as text with the days built below, so it needs the same format.
   */
  selectedValue: string;
  onSelect: (day: string) => void;
  screenName: string;
}

/** The next four weeks, day by day. */
export function EventDateSelector({startDate, selectedValue, onSelect, screenName}: EventDateSelectorProps) {
  // One more than `DAYS_AHEAD`, as the start date counts too: 2 days ahead would give three tabs,
  // with offsets 0, 1 and 2.
  const days = Array.from({length: DAYS_AHEAD + 1}, (_, index) => daysAfter(startDate, index));
  return (
    <Tab
      items={days.map(day => ({value: day, label: getDate(day)}))}
      selectedValue={selectedValue}
      onSelected={onSelect}
      contentContainerHorizontalPadding={defaultSpacing(SpacingType.Medium)}
      appAnalyticsId={joinWithDelimiter([screenName, 'EventDateSelector', 'Tab'])}
    />
  );
}
