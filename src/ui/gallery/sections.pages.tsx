/*
 * Builds the samples of whole pages, the calendar and the in-app browser. Full pages are drawn
 * inside a frame of fixed height that stands in for a phone, while the calendars are drawn bare.
 * Props, route parameters and dates are fixed constants, and the handlers passed here do nothing,
 * so the pages can be shown without a navigator around them.
 */
import React, {type ReactNode} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {dayjs} from '../../core/dates';
import type {ScreenNavigation} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {CustomCalendar} from '../inputs/CustomCalendar';
import {FullScreen} from '../page/FullScreen';
import {GlobalModalScreen, type GlobalModalScreenProps} from '../page/GlobalModalScreen';
import {GlobalModalWithZestCoinsScreen} from '../page/GlobalModalWithZestCoinsScreen';
import {BackgroundType} from '../page/ScreenContainer';
import {ColorType, defaultColor} from '../theme/theme';
import {UnauthorizedScreen} from '../page/UnauthorizedScreen';
import {WebBrowser} from '../web/WebBrowser';
import type {GalleryItem} from './Gallery';

/**
 * Bounds a page to 700 in height and clips what goes beyond, so a page laid out for a full screen
 * has a definite size to fill.
 */
const Phone = ({children}: {children: ReactNode}) => <View style={styles.phone}>{children}</View>;

/**
 * Shared by both modal samples through params, so a change shows in the two of them.
 */
const message: GlobalModalScreenProps = {
  title: 'Your tracker is paired',
  image: AppAssets.images.trackers.pairSuccess,
  description: 'Your steps will appear on your home page.',
  buttonTitle: 'Go to Home',
  action: () => undefined,
  secondaryButtonTitle: 'Pair another',
  zestCoins: 1500,
};
// These pages read nothing but their route parameter.
const navigation = {} as ScreenNavigation;
/**
 * The message sits under the key globalModalScreenProps because the screens receive it as a route
 * parameter, not as direct props.
 */
const params = {globalModalScreenProps: message};

/**
 * A fixed day in place of today, so the calendar looks the same whenever it is opened. It lies
 * between minDate and maxDate, as does the marked period; move them together.
 */
const now = dayjs('2026-05-14');
const calendar = {now, minDate: '2026-03-01', maxDate: '2026-06-10', screenName: 'Gallery'};
const blue = defaultColor(ColorType.Primary, 0);
/**
 * One entry per day of the range, keyed by date as YYYY-MM-DD. The first has startingDay, the last
 * endingDay and the day between neither. Extending the range means moving endingDay to the new
 * last day.
 */
const period = {
  '2026-05-18': {startingDay: true, color: blue, textColor: 'white'},
  '2026-05-19': {color: blue, textColor: 'white'},
  '2026-05-20': {endingDay: true, color: blue, textColor: 'white'},
};

/**
 * The line break is part of the string, which HTML treats as plain white space.
 */
const page = `<!doctype html><title>A page</title><body style="font:16px sans-serif;padding:16px">
<h1>A page inside the app</h1><p>Its toolbar stands below.</p></body>`;

export const pages: GalleryItem[] = [
  {
    title: 'FullScreen',
    draw: () => (
      <Phone>
        <FullScreen
          screenName="Gallery"
          backgroundType={BackgroundType.light}
          icon={<Image source={AppAssets.images.icons.celebration} />}
          headerText="You have joined the challenge"
          subheaderText="We will remind you every Monday."
          buttonText="View challenge"
          onPress={() => undefined}
          link={{text: 'Go to Home', onPress: () => undefined}}
        />
      </Phone>
    ),
  },
  {
    title: 'GlobalModalScreen',
    draw: () => (
      <Phone>
        <GlobalModalScreen navigation={navigation} route={{key: '1', name: 'GlobalModalScreen', params}} />
      </Phone>
    ),
  },
  {
    title: 'GlobalModalWithZestCoinsScreen',
    draw: () => (
      <Phone>
        <GlobalModalWithZestCoinsScreen
          navigation={navigation}
          route={{key: '2', name: 'GlobalModalWithZestCoinsScreen', params}}
        />
      </Phone>
    ),
  },
  {
    title: 'UnauthorizedScreen, camera',
    // No screenType is passed, so this shows the screen's default; the next sample names the
    // location variant.
    draw: () => (
      <Phone>
        <UnauthorizedScreen />
      </Phone>
    ),
  },
  {
    title: 'UnauthorizedScreen, location',
    draw: () => (
      <Phone>
        <UnauthorizedScreen screenType="geoLocationNotAccessible" />
      </Phone>
    ),
  },
  {title: 'CustomCalendar', draw: () => <CustomCalendar {...calendar} markedDates={period} />},
  {title: 'CustomCalendar, loading', draw: () => <CustomCalendar {...calendar} isLoading />},
  {
    title: 'WebBrowser',
    // startUrl carries the markup itself here, and isHTML marks it as such, so no address is
    // loaded.
    draw: () => (
      <Phone>
        <WebBrowser isHTML startUrl={page} />
      </Phone>
    ),
  },
];

const styles = StyleSheet.create({
  phone: {height: 700, overflow: 'hidden'},
});
