/*
 * Lists the settings under headings, with the calendar switch first and the log-out button last.
 * The rows in between come from settingsSections, which is given the translations, the flags, the
 * configs and the actions, and the screen merely renders what it returns. The two help forms have
 * no fixed address: a press fetches one behind a loader, and the handler opens it when the data
 * arrives.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {AppConfig} from '../core/appConfig';
import {useAppState} from '../core/appState';
import {useFeatureFlag} from '../core/featureFlags';
import {featureToggleNames} from '../core/featureToggles';
import type {ScreenProps} from '../core/screenProps';
import {LogOutButton} from '../account/LogOutButton';
import {usePostApiEffect} from '../api/usePostApiEffect';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {ListRow} from '../ui/cards/ListRow';
import {Page} from '../ui/page/Page';
import {Header3} from '../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../ui/theme/theme';
import {openLink} from '../ui/web/openLink';
import {CalendarToggle} from './calendar/CalendarToggle';
import {helpUrlsApi} from './helpUrlsApi';
import {settingsSections} from './settingsEntries';

export function SettingsScreen({navigation}: ScreenProps<'Settings'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const [openFeedbackForm] = usePostApiEffect(helpUrlsApi.fetchFeedbackFormUrl, {
    showsLoader: true,
    didReceiveDataHandler: url => void openLink(url ?? ''),
  });
  const [openHelpdeskForm] = usePostApiEffect(helpUrlsApi.fetchFormSgUrl, {
    showsLoader: true,
    didReceiveDataHandler: form => void openLink(form?.url ?? ''),
  });

  // Hooks are called inside this object, so it must be built on every render and never behind a
  // condition or an early return. Changing a flag then rebuilds the sections.
  const sections = settingsSections({
    t,
    navigate: navigation.navigate,
    isMultilingual: useFeatureFlag(featureToggleNames.multilingualToggle),
    hasFeedback: useFeatureFlag(featureToggleNames.tavrAppEnableFeedbackToggle),
    hidesRewardsTerms: useFeatureFlag(featureToggleNames.hideRewardsTermsAndConditionsToggle),
    isWithdrawalV2: AppConfig.accountWithdrawalV2 === 'true',
    configs: useAppState('externalConfigs'),
    // The wrapper drops the returned promise and keeps any press argument from reaching the
    // request.
    openFeedbackForm: () => void openFeedbackForm(),
    openHelpdeskForm: () => void openHelpdeskForm(),
  });

  // An entry without isShown is displayed; only a false value hides it. The heading text is also
  // the React key of its section, so no two sections may share one. The name is taken out of each
  // entry to serve as key and analytics id, and the remaining fields become props of the row.
  return (
    <Page title={t('Settings-AppHeader')} screenName="SettingsScreen" contentStyle={styles.list}>
      <Heading text={t('Settings-Heading-Permissions')} />
      <CalendarToggle />
      {sections.map(({heading, entries}) => (
        <View key={heading}>
          <Heading text={heading} />
          {entries
            .filter(({isShown = true}) => isShown)
            .map(({name, ...entry}) => (
              <ListRow key={name} {...entry} appAnalyticsId={`SettingsScreen-${name}`} />
            ))}
        </View>
      ))}
      <LogOutButton layout={styles.logOut} />
    </Page>
  );
}

const Heading = ({text}: {text: string}) => (
  <Header3 weight={FontWeight.ExtraBold} text={text} layout={styles.heading} />
);

/**
 * Must stay above the styles, which read it while the module loads.
 */
const medium = defaultSpacing(SpacingType.Medium);

/**
 * The list has no side padding, so rows can reach the screen's edges; headings bring their own.
 */
const styles = StyleSheet.create({
  list: {padding: 0, gap: 0, paddingBottom: defaultSpacing(SpacingType.Largest)},
  heading: {paddingHorizontal: medium, paddingTop: defaultSpacing(SpacingType.Large), paddingBottom: medium},
  logOut: {marginTop: defaultSpacing(SpacingType.Large), minHeight: 44},
});
