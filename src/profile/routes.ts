import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

export const profileRoutes: ScreenTable = {
  ProfileHome: () => import('./ProfileScreen').then(m => m.ProfileScreen),
  [Navigation.Settings]: () => import('./SettingsScreen').then(m => m.SettingsScreen),
  [Navigation.ChangeLanguageScreen]: () => import('./ChangeLanguageScreen').then(m => m.ChangeLanguageScreen),
  [Navigation.FaqScreen]: () => import('./helpPages').then(m => m.FaqScreen),
  [Navigation.PDRFaqScreen]: () => import('./helpPages').then(m => m.PDRFaqScreen),
  [Navigation.NTVOFaqScreen]: () => import('./helpPages').then(m => m.NTVOFaqScreen),
  [Navigation.SignUpTermsScreen]: () => import('./helpPages').then(m => m.SignUpTermsScreen),
  [Navigation.DataPrivacyAndProtection]: () =>
    import('./DataPrivacyAndProtectionScreen').then(m => m.DataPrivacyAndProtectionScreen),
  [Navigation.About]: () => import('./AboutScreen').then(m => m.AboutScreen),
};
