// Who goes, and where to: each page is a few cards.
import React, {type ReactNode} from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {IllustrationCard} from '../../ui/cards/imageCards';
import type {PictureSource} from '../../ui/cards/RemotePicture';
import {Page} from '../../ui/page/Page';
import {Header2} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {AppointmentType} from './appointmentTypes';

/**
 * Taken out once when the module loads, so the card lists below can name a picture without the
 * whole path.
 */
const {icons, trackers} = AppAssets.images;

/**
 * One card of a choice page. The object is spread whole into IllustrationCard, so a field added
 * here reaches the card as a prop of the same name.
 */
interface Illustration {
  imageSource: PictureSource;
  title: string;
  /**
   * The venue cards fill this in; the method cards leave it out and show a title alone.
   */
  description?: string;
  behaviour: {onPress: () => void};
  /**
   * Doubles as the React key in SelectMethodScreen, so two cards on one page must not share it.
   */
  appAnalyticsId: string;
}

interface SelectMethodScreenProps {
  appHeader: string;
  screenName: string;
  header: string;
  illustrations: Illustration[];
}

/**
 * The layout behind the three exported pages, which differ just in texts, analytics names and
 * cards. Cards appear in the order of the array, and an empty array leaves the header alone on the
 * page.
 */
const SelectMethodScreen = ({
  appHeader,
  screenName,
  header,
  illustrations,
}: SelectMethodScreenProps): ReactNode => (
  <Page title={appHeader} screenName={screenName}>
    <Header2 weight={FontWeight.ExtraBold} text={header} />
    {illustrations.map(card => (
      <IllustrationCard key={card.appAnalyticsId} {...card} />
    ))}
  </Page>
);

/**
 * First choice on the way to collecting. Going in person leads to SelectVenueTypeScreen, and
 * appointing somebody leads to the instructions for that. No appointment type is handed over here;
 * SelectVenueTypeScreen adds it when a centre is chosen.
 */
export function SelectCollectionMethodScreen() {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  return (
    <SelectMethodScreen
      appHeader={t('MVL-Tracker-AppHeader')}
      screenName="TrackerCollectionMethod"
      header={t('MVL-Tracker-Select-Method-Title')}
      illustrations={[
        {
          imageSource: trackers.selfCollectionMethod,
          title: t('MVL-Tracker-Collection-Method-SelfCollection-Title'),
          behaviour: {onPress: () => navigate(Navigation.SelectVenueTypeScreen)},
          appAnalyticsId: 'TrackerCollectionMethod-SelfCollectionSection',
        },
        {
          imageSource: trackers.appointOnBehalfCollectionMethod,
          title: t('MVL-Tracker-Collection-Method-AppointCollector-Title'),
          behaviour: {onPress: () => navigate(Navigation.AppointCollectorInstructionsScreen)},
          appAnalyticsId: 'TrackerCollectionMethod-AppointCollectOnBehalfSection',
        },
      ]}
    />
  );
}

/**
 * Exchanging has no choice of venue: going in person leads straight to the centres' instructions,
 * where collecting first passes through SelectVenueTypeScreen.
 */
export function SelectExchangeMethodScreen() {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  // The centres' instructions serve both kinds of appointment, and this parameter picks their
  // texts and the kind that gets booked.
  const goToCentre = () =>
    navigate(Navigation.AppointmentCentresInstructionsScreen, {appointmentType: AppointmentType.Exchange});
  return (
    <SelectMethodScreen
      appHeader={t('MVL-Tracker-AppHeader')}
      screenName="TrackerExchangeMethod"
      header={t('MVL-Tracker-Select-Method-Title')}
      illustrations={[
        {
          imageSource: trackers.selfExchangeMethod,
          title: t('MVL-Tracker-Exchange-Method-SelfExchange-Title'),
          behaviour: {onPress: goToCentre},
          appAnalyticsId: 'TrackerExchangeMethod-SelfExchangeSection',
        },
        {
          imageSource: trackers.appointOnBehalfExchangeMethod,
          title: t('MVL-Tracker-Exchange-Method-AppointExchange-Title'),
          behaviour: {onPress: () => navigate(Navigation.AppointExchangeInstructionsScreen)},
          appAnalyticsId: 'TrackerExchangeMethod-AppointExchangeOnBehalfSection',
        },
      ]}
    />
  );
}

/**
 * Second choice for those who collect in person. The vending machine page needs no parameter
 * because it is just for collecting, while the centres' page has to be told.
 */
export function SelectVenueTypeScreen() {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  // Collection must be named here. AppointmentCentresInstructionsScreen takes a missing type for
  // Exchange, so without it the user would read the exchange texts and book an exchange.
  const goToCentre = () =>
    navigate(Navigation.AppointmentCentresInstructionsScreen, {appointmentType: AppointmentType.Collection});
  return (
    <SelectMethodScreen
      appHeader={t('MVL-Tracker-AppHeader')}
      screenName="SelectVenueType"
      header={t('MVL-Tracker-Collection-Venue-Title')}
      illustrations={[
        {
          imageSource: icons.vendingMachine,
          title: t('MVL-Tracker-Collection-Venue-VendingMachine-Title'),
          description: t('MVL-Tracker-Collection-Venue-VendingMachine-Description'),
          behaviour: {onPress: () => navigate(Navigation.VendingMachineInstructionsScreen)},
          appAnalyticsId: 'SelectVenueType-VendingMachineSection',
        },
        {
          imageSource: icons.mvlAppointedCentres,
          title: t('MVL-Tracker-Collection-Venue-Centres-Title'),
          description: t('MVL-Tracker-Collection-Venue-Centres-Description'),
          behaviour: {onPress: goToCentre},
          appAnalyticsId: 'SelectVenueType-CollectionCentresSection',
        },
      ]}
    />
  );
}
