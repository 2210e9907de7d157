/*
 * Asks the server whether an appointment may be made and acts on the status in the answer. An
 * eligible user goes on to the choice of method or to the booking, and one who must first join a
 * challenge or give consent stays, with the challenge put into state for the caller to show. Other
 * statuses lead to the non-eligibility page. Failures along the way end in one banner, shown by
 * makeAppointment.
 */
import {useState} from 'react';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {BannerNotification} from '../../ui/overlays/banners';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import type {ChallengeInfo} from '../../challenges/challenge';
import {appointmentApi} from './appointmentApi';
import {AppointmentType, EligibleStatus} from './appointmentTypes';
import {getEligibleData, useAppointmentBooking, type AppointmentFlags} from './booking';
import {getNonEligibleData} from './notEligible';

/** Asks whether the user may book, and leads on by the answer. */
export function useDashboardAppointmentEffect() {
  const navigation = useScreenNavigation();
  const bookingOf = useAppointmentBooking();
  const isCollectionOn = useFeatureFlag(featureToggleNames.collectionToggle);
  const isExchangeOn = useFeatureFlag(featureToggleNames.exchangeToggle);
  // Challenge and consent flag share one state, so they change together and can't contradict each
  // other.
  const [required, setRequired] = useState<{challenge: ChallengeInfo; missUserConsent: boolean}>();

  const leadOn = (type: AppointmentType, flags: AppointmentFlags) => {
    // The toggle must match the type. An Exchange while just the collection toggle is on falls
    // through to the last branch and goes to the booking without a choice of method.
    if (type === AppointmentType.Collection && isCollectionOn)
      navigation.navigate(Navigation.SelectCollectionMethodScreen);
    else if (type === AppointmentType.Exchange && isExchangeOn)
      navigation.navigate(Navigation.SelectExchangeMethodScreen);
    else {
      const viewData = getEligibleData(bookingOf(type, flags));
      navigation.navigate(Navigation.AppointmentEligibility, {viewData});
    }
  };

  const askAndLeadOn = async (type: AppointmentType, flags: AppointmentFlags) => {
    // Missing data becomes an empty object, so the status is undefined and the request ends in the
    // error for an answer without status.
    const {eligibleStatus: status, requiredChallenge: challenge} =
      (await appointmentApi.makeAppointment(type)).data ?? {};
    // A push or an ended login has led elsewhere.
    if (!navigation.isFocused()) return;
    const missUserConsent = status === EligibleStatus.MISS_USER_CONSENT;
    // Both statuses need the challenge from the answer; missUserConsent tells the caller which of
    // them it was.
    if (missUserConsent || status === EligibleStatus.NOT_JOINED_CHALLENGE) {
      if (!challenge) throw new Error('The challenge to join is missing');
      setRequired({challenge, missUserConsent});
    } else if (status === EligibleStatus.ELIGIBLE) leadOn(type, flags);
    // An empty answer says nothing about the user.
    else if (!status) throw new Error('The answer has no status');
    else {
      // Also catches a status that has no branch above, so a new one lands on this page until it
      // gets its own.
      const viewData = getNonEligibleData(navigation, type);
      navigation.navigate(Navigation.AppointmentNonEligibility, {viewData});
    }
  };

  const makeAppointment = async (type: AppointmentType, flags: AppointmentFlags) => {
    try {
      // The loader spans the request and the decision, and the await is what lets the catch see
      // errors thrown in askAndLeadOn.
      await whileLoading(() => askAndLeadOn(type, flags));
    } catch {
      BannerNotification.genericError();
    }
  };

  return {
    makeAppointment,
    missUserConsent: required?.missUserConsent ?? false,
    requiredChallenge: required?.challenge,
    // Also turns missUserConsent back to false, as both values come from the same state.
    clearRequiredChallenge: () => setRequired(undefined),
  };
}
