// The way to the outside booking site, and back from it.
import {useAppState, type AppointmentBookingToggles} from '../../core/appState';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation, type ScreenNavigation} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {BannerNotification} from '../../ui/overlays/banners';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {Buttons} from '../../ui/web/BrowserToolbar';
import {openLink} from '../../ui/web/openLink';
import {appointmentApi} from './appointmentApi';
import {AppointmentType} from './appointmentTypes';
import type {EligibleViewData} from './AppointmentEligibilityScreen';

export interface AppointmentFlags {
  /** Who leaves the booking page comes to the code to share, not home. */
  redirectToShareQRCodeScreenToggle: boolean;
  /** The booking site doesn't offer to book for somebody else. */
  hideProxyInBookingSG: boolean;
}

export interface AppointmentBooking {
  navigation: ScreenNavigation;
  type: AppointmentType;
  toggles: AppointmentBookingToggles;
  opensInAppBrowser: boolean;
  flags: AppointmentFlags;
}

const hasBookingBrowser = ({type, toggles}: AppointmentBooking): boolean =>
  ({
    [AppointmentType.Collection]: toggles.bookingSgCollectionToggle,
    [AppointmentType.Exchange]: toggles.bookingSgExchangeToggle,
    [AppointmentType.GeneralSupport]: toggles.bookingSgSupportToggle,
  })[type];

/** Leaves the booking page. True: the hardware back button has done its work. */
export function onBackPress({navigation, type, flags}: AppointmentBooking): true {
  if (flags.redirectToShareQRCodeScreenToggle)
    navigation.navigate(Navigation.ShareQRCodeScreen, {appointmentType: type});
  else navigation.navigate(Navigation.HomeScreen);
  return true;
}

async function fetchBookingPage({type, flags}: AppointmentBooking): Promise<string> {
  const {data} = await appointmentApi.startAppointment(type, flags.hideProxyInBookingSG);
  if (!data?.appointmentUrl) throw new Error('The booking page has no address');
  return data.appointmentUrl;
}

/** Opens the booking site. A failure leaves the user where they are. */
export async function startAppointmentCallBack(booking: AppointmentBooking): Promise<void> {
  let targetUrl: string;
  try {
    targetUrl = await whileLoading(() => fetchBookingPage(booking));
  } catch {
    return BannerNotification.genericError();
  }
  if (booking.opensInAppBrowser) return openLink(targetUrl);
  const useAppointmentBookingWebBrowser = hasBookingBrowser(booking);
  booking.navigation.navigate(Navigation.WebPage, {
    targetUrl,
    title: 'Appointment-AppHeader',
    useAppointmentBookingWebBrowser,
    disableToolbar: !useAppointmentBookingWebBrowser,
    visibleButtons: [Buttons.buttonBack, Buttons.buttonForward],
    onBackPress: () => onBackPress(booking),
  });
}

export const getEligibleData = (booking: AppointmentBooking): EligibleViewData => ({
  title: 'CollectTracker-Title',
  icon: AppAssets.images.event.strongBig,
  primaryBtn: 'Global-CTA-Confirm',
  onPressPrimaryBtn: () => void startAppointmentCallBack(booking),
});

/** Gives the booking of a type, as the screen's switches ask for it. */
export function useAppointmentBooking() {
  const navigation = useScreenNavigation();
  const toggles = useAppState('appointmentBookingTogglesConfiguration');
  const opensInAppBrowser = useFeatureFlag(featureToggleNames.useInAppBrowserBookingSGToggle);
  return (type: AppointmentType, flags: AppointmentFlags): AppointmentBooking => ({
    navigation,
    type,
    toggles,
    opensInAppBrowser,
    flags,
  });
}

/** What the switches of the back end ask for; some ways to a booking set one of them aside. */
export const useAppointmentFlags = (): AppointmentFlags => ({
  redirectToShareQRCodeScreenToggle: useFeatureFlag(featureToggleNames.redirectToShareQRCodeScreenToggle),
  hideProxyInBookingSG: useFeatureFlag(featureToggleNames.tavrEnableHideProxyInBookingSGToggle),
});
