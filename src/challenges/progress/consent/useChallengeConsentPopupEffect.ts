import {useEffect, useEffectEvent, useRef} from 'react';
import {notePlace} from '../../../api/presence';
import {Navigation} from '../../../core/routeNames';
import {useScreenNavigation} from '../../../core/screenProps';
import {translate} from '../../../i18n/i18n';
import {BannerNotification} from '../../../ui/overlays/banners';
import {whileLoading} from '../../../ui/overlays/FullScreenLoader';
import {getMasterTermsAndConditionsUrl} from '../../challengeTerms';
import type {
  ChallengeConsentData,
  ChallengeConsentModalHandle,
} from '../../consent/ChallengeConsentModalBoxContainer';
import {useChallengeAddUserConsentEffect} from '../../consent/useChallengeAddUserConsentEffect';

export interface ConsentPopup {
  data: ChallengeConsentData;
  /** Runs after the consent, before the user is told. */
  successAction: () => Promise<void>;
  /** Opens the sheet at once. */
  initShow?: boolean;
}

/** What the consent sheet of a progress page does. Nobody has to declare their health here. */
export function useChallengeConsentPopupEffect({data, successAction, initShow = false}: ConsentPopup) {
  const navigation = useScreenNavigation();
  const ref = useRef<ChallengeConsentModalHandle>(null);

  const finish = async () => {
    // Whoever has left the page meanwhile stays where they are.
    if (!ref.current) return;
    ref.current.hideModal();
    await successAction();
    BannerNotification.success(translate('Global-Notification-CollectStamps'));
  };
  const {addUserConsent, isLoading} = useChallengeAddUserConsentEffect(
    navigation.navigate,
    () => void finish(),
  );

  const gotoTNC = async () => {
    const isStillHere = notePlace();
    const termsAndConditionsUrl = await whileLoading(() =>
      getMasterTermsAndConditionsUrl(data.termsConditionsUrl),
    );
    if (termsAndConditionsUrl === undefined || !isStillHere()) return;
    ref.current?.hideModal();
    // The terms may have closed because a link has led elsewhere.
    const backButtonAction = () => isStillHere() && ref.current?.showModal();
    navigation.navigate(Navigation.ChallengeTerms, {termsAndConditionsUrl, backButtonAction});
  };

  const show = useEffectEvent(() => ref.current?.showModal());
  const identity = JSON.stringify(data);
  useEffect(() => {
    if (initShow) show();
  }, [initShow, identity]);

  return {
    data,
    ref,
    isLoading,
    gaqNotRequired: true,
    gotoTNC: () => void gotoTNC(),
    gotoDetail: () => void addUserConsent(data.challengeId),
  };
}
