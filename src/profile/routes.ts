import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';

const secondaryInformation = () =>
  import('./secondaryInformation/SecondaryInformationScreen').then(m => m.SecondaryInformationScreen);
const emergencyConsent = () =>
  import('./EmergencyConsentLearnMoreScreen').then(m => m.EmergencyConsentLearnMoreScreen);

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
  [Navigation.MyQRCode]: () => import('./MyQRCodeScreen').then(m => m.MyQRCodeScreen),
  [Navigation.Messages]: () => import('./inbox/MessagesScreen').then(m => m.MessagesScreen),
  [Navigation.MessageDetail]: () => import('./inbox/MessageDetailScreen').then(m => m.MessageDetailScreen),
  [Navigation.DependentsList]: () =>
    import('./children/DependentListScreen').then(m => m.DependentListScreen),
  [Navigation.DependentInformation]: () =>
    import('./children/DependentInformationScreen').then(m => m.DependentInformationScreen),
  [Navigation.AddDependentScreen]: () =>
    import('./children/AddDependentScreen').then(m => m.AddDependentScreen),
  [Navigation.SingpassDependentsAuthScreen]: () =>
    import('./children/SingpassDependentsAuthScreen').then(m => m.SingpassDependentsAuthScreen),
  [Navigation.SingpassDependentsProfileImportScreen]: () =>
    import('./children/SingpassDependentsProfileImportScreen').then(
      m => m.SingpassDependentsProfileImportScreen,
    ),
  [Navigation.SecondaryInformation]: secondaryInformation,
  [Navigation.EventUserSecondaryInformation]: secondaryInformation,
  [Navigation.EmergencyConsentLearnMore]: emergencyConsent,
  [Navigation.ProfileEmergencyConsentLearnMore]: emergencyConsent,
  [Navigation.PartnerAccountsScreen]: () =>
    import('./partners/PartnerAccountsScreen').then(m => m.PartnerAccountsScreen),
  [Navigation.ReportIssue]: () => import('./report/ReportIssueScreen').then(m => m.ReportIssueScreen),
  [Navigation.ReportIssueSuccess]: () =>
    import('./report/ReportIssueSuccessScreen').then(m => m.ReportIssueSuccessScreen),
  [Navigation.WithdrawFromApp]: () =>
    import('./withdrawal/WithdrawFromAppScreen').then(m => m.WithdrawFromAppScreen),
  [Navigation.WithdrawFromAppV2]: () =>
    import('./withdrawal/WithdrawFromAppScreenV2').then(m => m.WithdrawFromAppScreenV2),
  [Navigation.WithdrawFromAppSuccessScreen]: () =>
    import('./withdrawal/WithdrawFromAppSuccessScreen').then(m => m.WithdrawFromAppSuccessScreen),
};
