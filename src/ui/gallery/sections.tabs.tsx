/*
 * Lists gallery entries for the tab, capsule and toggle controls, each drawn with a fixed
 * selection. The handlers do nothing and no state is kept here, so a press never changes the
 * selection that is passed in. The value-based controls share labelled options whose values are
 * the labels in lower case, and the selected value has to be written that way too.
 */
import React from 'react';
import {View} from 'react-native';
import {Capsule} from '../tabs/Capsule';
import {CardTab} from '../tabs/CardTab';
import {PageTab} from '../tabs/PageTab';
import {SelectionTab} from '../tabs/SelectionTab';
import {Tab} from '../tabs/Tab';
import {Toggle} from '../tabs/Toggle';
import {ColorType, defaultColor} from '../theme/theme';
import type {GalleryItem} from './Gallery';

const press = () => undefined;
/**
 * 'Fri 15 May' becomes `{label: 'Fri 15 May', value: 'fri 15 may'}`.
 */
const options = (...labels: string[]) => labels.map(label => ({label, value: label.toLowerCase()}));
/**
 * 'week' fits `periods` only; entries with other options must set `selectedValue` after the
 * spread.
 */
const common = {selectedValue: 'week', appAnalyticsId: 'Gallery', onSelected: press};
const periods = options('Day', 'Week', 'Month');
const white = defaultColor(ColorType.Base, 5);

export const tabs: GalleryItem[] = [
  {
    title: 'PageTab',
    draw: () => <PageTab {...common} items={periods} width={358} backgroundColor={white} />,
  },
  {
    title: 'SelectionTab',
    draw: () => <SelectionTab items={periods} selectedValue="week" didSelect={press} screenName="Gallery" />,
  },
  {
    title: 'SelectionTab, sharing the width',
    draw: () => (
      <SelectionTab items={periods} selectedValue="day" didSelect={press} isStreched screenName="Gallery" />
    ),
  },
  {
    title: 'Tab',
    draw: () => (
      <Tab
        {...common}
        selectedValue="fri 15 may"
        items={options('Thu 14 May', 'Fri 15 May', 'Sat 16 May', 'Sun 17 May', 'Mon 18 May', 'Tue 19 May')}
      />
    ),
  },
  {
    title: 'CardTab',
    draw: () => (
      <View style={{backgroundColor: white}}>
        <CardTab {...common} selectedValue="booked" items={options('Booked', 'Recommended')} />
      </View>
    ),
  },
  {
    title: 'Capsule',
    // Selection is by position here, and the items carry `filterLabel`, so neither `options` nor
    // `common` fits.
    draw: () => (
      <Capsule
        items={[{filterLabel: 'Free'}, {filterLabel: 'Near me'}, {filterLabel: 'This week'}]}
        selectedIndex={1}
        onSelected={press}
        appAnalyticsId="Gallery"
      />
    ),
  },
  {
    title: 'Toggle',
    draw: () => <Toggle items={['Steps', 'Active minutes']} selectedIndex={0} onSelected={press} />,
  },
];
