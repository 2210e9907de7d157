import React from 'react';
import {useTranslation} from '../../i18n/useTranslation';
import {ScrollingTabs, type ScrollingTabsProps} from './ScrollingTabs';

/** The row of dates above a list of sessions. */
export function Tab({appAnalyticsId, ...tabs}: ScrollingTabsProps) {
  const {t} = useTranslation();
  const last = tabs.items.length - 1;
  return (
    <ScrollingTabs
      {...tabs}
      look={(item, index) => ({
        label: t(item.label),
        appAnalyticsId,
        appAnalyticsParams: {tabid: `Day${index}`},
        layout: [index === 0 && {paddingLeft: 0}, index === last && {paddingRight: 0}],
      })}
    />
  );
}
