/*
 * Shows an alert whose single button logs the user out and leads to the login screen. Its message
 * is made of two translated texts with a blank line between them.
 */
import {Navigation} from '../core/routeNames';
import type {ScreenNavigation} from '../core/screenProps';
import {logoutAndRedirect} from '../api/logout';
import {translate} from '../i18n/i18n';
import {DASHBOARD_MANAGEMENT as ns} from '../i18n/namespaces';
import {Alert} from '../native/alert';

/** The user signed up elsewhere with another identity number; only a new login can mend that. */
export function alertInvalidOnboardingId(navigate: ScreenNavigation['navigate']): void {
  const reason = translate('InvalidOnboarding-Id-Desc1', {ns});
  const advice = translate('InvalidOnboarding-Id-Desc2', {ns});
  Alert.alert(
    translate('InvalidOnboarding-Id-Title', {ns}),
    `\n${reason} \n\n${advice}`,
    [
      {
        text: translate('InvalidOnboarding-Alert-Button', {ns}),
        // With `cancelable: false` below, this button is the way out of the alert. `void` lets the
        // press return without waiting for the logout.
        onPress: () => void logoutAndRedirect(navigate, Navigation.Login),
      },
    ],
    {cancelable: false},
  );
}
