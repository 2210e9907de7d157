/*
 * Opens a sheet in the app's bottom modal that leads on to the health declaration. The opener
 * passes its navigator through to the sheet, whose one button closes the modal and then navigates
 * with it.
 */
import React from 'react';
import {Navigation} from '../core/routeNames';
import type {ScreenNavigation} from '../core/screenProps';
import {SupportedLanguages} from '../i18n/i18n';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {BottomModalBox} from '../ui/overlays/BottomModalBox';
import {SheetMessage} from '../ui/overlays/SheetMessage';

type Navigator = Pick<ScreenNavigation, 'navigate'>;

/** Why active minutes aren't counted for whoever has declared to be unfit. */
export function MVPAInformationModal({navigation}: {navigation: Navigator}) {
  const {t} = useTranslation(USER_MANAGEMENT);
  // Translated twice: into the user's language for the label, and into English for the
  // accessibility text.
  const review = 'HealthDeclaration-MVPA-Information-CTA-Review';
  return (
    <SheetMessage
      title={t('HealthDeclaration-MVPA-Information-Header')}
      text={t('HealthDeclaration-MVPA-Information-Desc')}
      screenName="ActivityChallenge-MVPAInformationPopup-CTA"
      buttons={[
        {
          text: t(review),
          accessibilityText: t(review, {lng: SupportedLanguages.EN}),
          onPress() {
            // Closed first, or the sheet could stay open over the screen that follows.
            BottomModalBox.hideModal();
            navigation.navigate(Navigation.HealthDeclaration);
          },
        },
      ]}
    />
  );
}

/**
 * A plain function can't call hooks, so the caller has to hand in the navigator.
 */
export const showMVPAInformation = (navigation: Navigator): void =>
  BottomModalBox.setupModal({
    showModal: true,
    appAnalyticsId: 'ActivityChallenge-MVPAInformationPopup',
    contentHeight: -1,
    closeOnBackPress: true,
    children: <MVPAInformationModal navigation={navigation} />,
  });
