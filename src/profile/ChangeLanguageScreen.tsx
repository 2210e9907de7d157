import React from 'react';
import {Navigation, type RouteName} from '../core/routeNames';
import type {ScreenProps} from '../core/screenProps';
import {SupportedLanguages} from '../i18n/i18n';
import {useTranslation} from '../i18n/useTranslation';
import {NormalPrimaryButton} from '../ui/buttons/buttons';
import {VerticalRadioButton} from '../ui/inputs/radioButtons';
import {Loader} from '../ui/states/Loader';
import {Page} from '../ui/page/Page';
import {useLanguageChoice} from './useLanguageChoice';

declare module '../core/screenProps' {
  interface RouteParams {
    /** Settings stand for a user who has logged in. */
    ChangeLanguageScreen: {backTo: RouteName};
  }
}

/** Each language in its own script, whatever the app speaks. */
const languages = [
  {text: 'English', code: SupportedLanguages.EN},
  {text: '中文', code: SupportedLanguages.ZH},
  {text: 'Bahasa Melayu', code: SupportedLanguages.MS},
  {text: 'தமிழ்', code: SupportedLanguages.TA},
];

const SCREEN_NAME = 'ChangeLanguageScreen';

export function ChangeLanguageScreen({navigation, route}: ScreenProps<typeof SCREEN_NAME>) {
  const {t} = useTranslation();
  const backTo = route.params?.backTo ?? Navigation.Welcome;
  const goBack = () => navigation.navigate(backTo);
  const {selected, select, isChanged, isSaving, confirm} = useLanguageChoice({
    isLoggedIn: backTo === Navigation.Settings,
    onDone() {
      // Who has left meanwhile stays where they are.
      if (navigation.isFocused()) goBack();
    },
  });

  return (
    <Page title={t('Global-CTA-Change-Language')} screenName={SCREEN_NAME} onBack={goBack}>
      {isSaving ? (
        <Loader />
      ) : (
        <>
          <VerticalRadioButton
            title={t('Global-CTA-Change-Language')}
            screenName={SCREEN_NAME}
            radioButtons={languages.map(({text, code}) => ({
              text,
              language: code,
              checked: code === selected,
              onPress: () => select(code),
            }))}
          />
          <NormalPrimaryButton
            text={t('Global-CTA-Confirm')}
            disabled={!isChanged}
            appAnalyticsId={`${SCREEN_NAME}-Confirm`}
            onPress={() => void confirm()}
          />
        </>
      )}
    </Page>
  );
}
