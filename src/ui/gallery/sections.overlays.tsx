/*
 * Builds the samples of banners, alerts, loaders and sheets. Most are a button that calls an
 * app-wide overlay directly, so what appears is drawn outside the sample itself. The last two are
 * components, because their sheets belong to a screen and depend on local state. They are function
 * declarations and so can stand below the list that uses them.
 */
import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {Alert} from '../../native/alert';
import {PushNotificationBanner} from '../overlays/AppNotification';
import {BannerNotification, InfoNotification} from '../overlays/banners';
import {BottomModal} from '../overlays/BottomModal';
import {BottomModalBox} from '../overlays/BottomModalBox';
import {BottomModalWithActionButton} from '../overlays/BottomModalWithActionButton';
import {SheetMessage} from '../overlays/SheetMessage';
import {MediumDefaultButton} from '../buttons/buttons';
import {FullScreenHolder} from '../overlays/FullScreenHolder';
import {FullScreenLoader} from '../overlays/FullScreenLoader';
import {ParaMed} from '../text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';
import type {GalleryItem} from './Gallery';

const SHOWN_MS = 2000;
const longMessage =
  'This session has just been booked out. Please choose another one, or come back later: places are given back until the evening before.';

/**
 * Pairs a title with a button of the same text; open runs on the press, not when the list is built
 * or drawn.
 */
const opener = (title: string, open: () => void): GalleryItem => ({
  title,
  draw: () => <MediumDefaultButton text={title} appAnalyticsId="Gallery" onPress={open} />,
});

const content = (
  <ParaMed
    text="A sheet takes its content’s height, or the height that it is given."
    weight={FontWeight.Regular}
    layout={{padding: defaultSpacing(SpacingType.Medium)}}
  />
);

/**
 * Resolves after the given milliseconds and has no way to reject, so code that awaits it needs no
 * error handling.
 */
const wait = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms));

export const overlays: GalleryItem[] = [
  opener('Error banner', () => BannerNotification.genericError()),
  opener('Long error banner', () => BannerNotification.genericError(longMessage)),
  opener('Success banner', () => BannerNotification.success('Your profile has been saved.')),
  opener('Info banner', () => InfoNotification.show('You are halfway through this week’s challenge.')),
  opener('Push banner', () => PushNotificationBanner.show('Your booking for tomorrow is confirmed.')),
  opener('Alert', () =>
    Alert.alert('Cancel booking', 'Are you sure you want to cancel this booking?', [
      {text: 'Keep it', style: 'cancel'},
      {text: 'Cancel booking', style: 'destructive'},
    ]),
  ),
  opener('Full-screen loader', () => {
    // Nothing else in this sample closes the loader, so the timer has to. hide is passed as a bare
    // function and is called without its object, so it must not depend on this; the same goes for
    // the holder below and for hideModal in the message sheet.
    FullScreenLoader.show();
    setTimeout(FullScreenLoader.hide, SHOWN_MS);
  }),
  opener('Full-screen holder', () => {
    // The same pattern as the loader: shown at once, hidden after SHOWN_MS.
    FullScreenHolder.show();
    setTimeout(FullScreenHolder.hide, SHOWN_MS);
  }),
  opener('App-wide sheet', () =>
    BottomModalBox.setupModal({
      showModal: true,
      children: content,
      closeOnBackPress: true,
    }),
  ),
  opener('Sheet with a message', () =>
    BottomModalBox.setupModal({
      showModal: true,
      children: (
        <SheetMessage
          picture={AppAssets.images.icons.celebration}
          title="You have reached your goal"
          text="Five days of walking in a row."
          buttons={[
            {text: 'See my activity', onPress: BottomModalBox.hideModal},
            {text: 'Not now', onPress: BottomModalBox.hideModal},
          ]}
          screenName="Gallery"
        />
      ),
    }),
  ),
  opener('Sheet with more than fits', () =>
    BottomModalBox.setupModal({
      showModal: true,
      children: (
        <SheetMessage
          title="Terms of this challenge"
          text={`${longMessage}\n\n`.repeat(12)}
          screenName="Gallery"
        />
      ),
    }),
  ),
  {title: 'Sheet of a screen', draw: () => <SheetOfAScreen />},
  {title: 'Sheet with action button', draw: () => <BookingSheet />},
];

/**
 * The screen owns the visibility. The button sets it to true and onCancel sets it back; without
 * that handler show would stay true. The sheet gets a content height of 180 instead of taking it
 * from its content.
 */
function SheetOfAScreen() {
  const [isShown, setIsShown] = useState(false);
  return (
    <View style={styles.screen}>
      <MediumDefaultButton text="Open the sheet" appAnalyticsId="Gallery" onPress={() => setIsShown(true)} />
      <BottomModal show={isShown} showCancelButton newContentHeight={180} onCancel={() => setIsShown(false)}>
        {content}
      </BottomModal>
    </View>
  );
}

/**
 * The two active texts line up with the two onSubmit handlers: Next has one that does nothing,
 * Confirm has book. When adding a step, extend both arrays in the same order.
 */
function BookingSheet() {
  const [isLoading, setIsLoading] = useState(false);
  // Imitates a slow request: isLoading is true for the 2000 ms of the wait and false again before
  // the returned promise resolves.
  const book = async () => {
    setIsLoading(true);
    await wait(SHOWN_MS);
    setIsLoading(false);
  };
  // The empty view with flex 1 takes the height that the sheet leaves free, which pushes the sheet
  // to the bottom of the 320-high frame.
  return (
    <View style={styles.screen}>
      <View style={styles.rest} />
      <BottomModalWithActionButton
        appAnalyticsId="Gallery"
        height={160}
        isLoading={isLoading}
        buttonText={{initial: 'Book now', active: [{text: 'Next'}, {text: 'Confirm'}], submitted: 'Done'}}
        onSubmit={[() => undefined, book]}
        content={content}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {height: 320, overflow: 'hidden', backgroundColor: defaultColor(ColorType.Base, 5)},
  rest: {flex: 1},
});
