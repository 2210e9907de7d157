import {Navigation} from '../core/routeNames';
import type {ScreenTable} from '../core/screenProps';
import {SecondaryInformationScreen} from './secondaryInformation/SecondaryInformationScreen';
import {EmergencyConsentLearnMoreScreen} from './EmergencyConsentLearnMoreScreen';
import {ProfileScreen} from './ProfileScreen';
import {SettingsScreen} from './SettingsScreen';
import {ChangeLanguageScreen} from './ChangeLanguageScreen';
import {FaqScreen, PDRFaqScreen, NTVOFaqScreen, SignUpTermsScreen} from './helpPages';
import {DataPrivacyAndProtectionScreen} from './DataPrivacyAndProtectionScreen';
import {AboutScreen} from './AboutScreen';
import {MyQRCodeScreen} from './MyQRCodeScreen';
import {MessagesScreen} from './inbox/MessagesScreen';
import {MessageDetailScreen} from './inbox/MessageDetailScreen';
import {DependentListScreen} from './children/DependentListScreen';
import {DependentInformationScreen} from './children/DependentInformationScreen';
import {AddDependentScreen} from './children/AddDependentScreen';
import {SingpassDependentsAuthScreen} from './children/SingpassDependentsAuthScreen';
import {SingpassDependentsProfileImportScreen} from './children/SingpassDependentsProfileImportScreen';
import {PartnerAccountsScreen} from './partners/PartnerAccountsScreen';
import {ReportIssueScreen} from './report/ReportIssueScreen';
import {ReportIssueSuccessScreen} from './report/ReportIssueSuccessScreen';
import {WithdrawFromAppScreen} from './withdrawal/WithdrawFromAppScreen';
import {WithdrawFromAppScreenV2} from './withdrawal/WithdrawFromAppScreenV2';
import {WithdrawFromAppSuccessScreen} from './withdrawal/WithdrawFromAppSuccessScreen';

const secondaryInformation = () => SecondaryInformationScreen;
const emergencyConsent = () => EmergencyConsentLearnMoreScreen;

export const profileRoutes: ScreenTable = {
  ProfileHome: () => ProfileScreen,
  [Navigation.Settings]: () => SettingsScreen,
  [Navigation.ChangeLanguageScreen]: () => ChangeLanguageScreen,
  [Navigation.FaqScreen]: () => FaqScreen,
  [Navigation.PDRFaqScreen]: () => PDRFaqScreen,
  [Navigation.NTVOFaqScreen]: () => NTVOFaqScreen,
  [Navigation.SignUpTermsScreen]: () => SignUpTermsScreen,
  [Navigation.DataPrivacyAndProtection]: () => DataPrivacyAndProtectionScreen,
  [Navigation.About]: () => AboutScreen,
  [Navigation.MyQRCode]: () => MyQRCodeScreen,
  [Navigation.Messages]: () => MessagesScreen,
  [Navigation.MessageDetail]: () => MessageDetailScreen,
  [Navigation.DependentsList]: () => DependentListScreen,
  [Navigation.DependentInformation]: () => DependentInformationScreen,
  [Navigation.AddDependentScreen]: () => AddDependentScreen,
  [Navigation.SingpassDependentsAuthScreen]: () => SingpassDependentsAuthScreen,
  [Navigation.SingpassDependentsProfileImportScreen]: () => SingpassDependentsProfileImportScreen,
  [Navigation.SecondaryInformation]: secondaryInformation,
  [Navigation.EventUserSecondaryInformation]: secondaryInformation,
  [Navigation.EmergencyConsentLearnMore]: emergencyConsent,
  [Navigation.ProfileEmergencyConsentLearnMore]: emergencyConsent,
  [Navigation.PartnerAccountsScreen]: () => PartnerAccountsScreen,
  [Navigation.ReportIssue]: () => ReportIssueScreen,
  [Navigation.ReportIssueSuccess]: () => ReportIssueSuccessScreen,
  [Navigation.WithdrawFromApp]: () => WithdrawFromAppScreen,
  [Navigation.WithdrawFromAppV2]: () => WithdrawFromAppScreenV2,
  [Navigation.WithdrawFromAppSuccessScreen]: () => WithdrawFromAppSuccessScreen,
};
