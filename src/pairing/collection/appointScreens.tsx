// How somebody else collects or exchanges the tracker. The two pages differ in their texts and targets.
import React from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {SupportedLanguages} from '../../i18n/i18n';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {InfoType} from '../../ui/cards/CardWrapper';
import {WarningIcon} from '../../ui/icons/marks';
import {AppointmentType} from './appointmentTypes';
import {getEligibleData, useAppointmentFlags, useAppointmentBooking} from './booking';
import {InstructionsScreen, NumberPara} from './InstructionsScreen';

const {trackers} = AppAssets.images;

/**
 * Holds what sets the collecting page apart. `exchanger` must have the same fields, because
 * `appointScreen` reads both through one union type.
 */
const collector = {
  type: AppointmentType.Collection,
  name: 'AppointCollector',
  pageIcon: trackers.appointOnBehalfCollectionMethodInstructions,
  header: 'MVL-Tracker-Collection-Method-AppointCollector-Title',
  firstStep: 'MVL-Tracker-Appoint-Collector-Desc-Point-One',
  cardTitle: 'MVL-Tracker-Appoint-NudgeCard-Title',
  cardText: 'MVL-Tracker-Appoint-NudgeCard-Desc',
} as const;

/**
 * Only the first step differs in the list of instructions; the introduction and the second step
 * are shared and stand in the component.
 */
const exchanger = {
  type: AppointmentType.Exchange,
  name: 'AppointExchange',
  pageIcon: trackers.appointOnBehalfExchangeMethodInstructions,
  header: 'MVL-Tracker-Exchange-Method-AppointExchange-Title',
  firstStep: 'MVL-Tracker-Appoint-Exchange-Desc-Point-One',
  cardTitle: 'MVL-Tracker-Appoint-Exchange-NudgeCard-Title',
  cardText: 'MVL-Tracker-Appoint-Exchange-NudgeCard-Desc',
} as const;

/**
 * Makes a page component from one description. It is called once for each page while the module
 * loads, which keeps the component's identity stable; called during a render, it would give React
 * a new component type every time, and the page would be mounted afresh.
 */
const appointScreen = ({type, name, ...own}: typeof collector | typeof exchanger) =>
  function AppointScreen() {
    const {t} = useTranslation(DASHBOARD_MANAGEMENT);
    const navigation = useScreenNavigation();
    // Gives a function rather than a booking, so the booking is put together only when the user
    // presses Next.
    const bookingOf = useAppointmentBooking();
    // The booking is made for somebody else.
    const flags = {...useAppointmentFlags(), hideProxyInBookingSG: false};
    // 'AppointCollector' becomes 'AppointCollectorInstructionsScreen', which also starts most
    // analytics ids below. The card's link uses the bare `name` instead.
    const screenName = `${name}InstructionsScreen`;
    // Doesn't open the booking site yet. `getEligibleData` ties the booking to a confirm button on
    // the next page, and pressing that starts the request. With `hideProxyInBookingSG` set to
    // false above, the request goes out without its `hideProxy` parameter.
    const next = () =>
      navigation.navigate(Navigation.AppointmentEligibility, {
        viewData: getEligibleData(bookingOf(type, flags)),
      });
    // The type goes along so that the share page can word its invitation and lead back to this
    // same page: Exchange returns to the exchange instructions.
    const shareCode = () => navigation.navigate(Navigation.ShareQRCodeScreen, {appointmentType: type});
    return (
      <InstructionsScreen
        title={t('MVL-Tracker-AppHeader')}
        screenName={screenName}
        pageIcon={own.pageIcon}
        header={t(own.header)}
        instructions={
          <>
            <NumberPara text={t('MVL-Tracker-Appoint-Desc')} />
            <NumberPara text={t(own.firstStep)} />
            <NumberPara text={t('MVL-Tracker-Appoint-Desc-Point-Two')} />
          </>
        }
        nudgeCard={{
          behaviour: {status: InfoType.Warning},
          icon: <WarningIcon />,
          title: t(own.cardTitle),
          description: t(own.cardText),
          appAnalyticsId: `${screenName}-${t(own.cardTitle)}`,
          link: {
            text: t('MVL-Tracker-ShareQR-ButtonText'),
            appAnalyticsId: `${name}-NudgeCard-ShareQR-Link`,
            onPress: shareCode,
          },
        }}
        onNext={{
          text: t('Global-CTA-Next'),
          accessibilityText: t('Global-CTA-Next', {lng: SupportedLanguages.EN}),
          appAnalyticsId: `${screenName}-Next`,
          onPress: next,
        }}
      />
    );
  };

export const AppointCollectorInstructionsScreen = appointScreen(collector);
export const AppointExchangeInstructionsScreen = appointScreen(exchanger);
