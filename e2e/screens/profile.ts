/*
 * Lists the profile screens, with settings, messages, dependents, consent and withdrawal. Most
 * open without params. The import of dependents needs a login that has already been granted, so
 * its params are a function that first puts the grant into the world. The without entries name
 * conditions that are left out for a screen, each with its reason.
 */
import {Navigation} from '../../src/core/routeNames';
import type {Sandbox} from '../../sandbox/serve/start';
import type {ScreenLines} from '../sweep/screenLine';

/** Amara comes back from the identity login, which knows her children. */
function loginAtSingpass({world}: Sandbox) {
  // The screen gets this same pair back as its params, so what it presents agrees with what the
  // world has on record.
  const login = {authToken: 'sweep', state: 'sweep'};
  // The key equals both the token and the state. Infinity keeps the grant from running out however
  // long the run takes, and setting it again replaces the old one, so repeated calls do no harm.
  world.grants.set('sweep', {...login, personId: 'amara', expiresAt: Infinity, hasNoData: false});
  return login;
}

/**
 * The states listed for a screen come on top of its plain form.
 */
export const screens: ScreenLines = {
  ProfileHome: {states: {new: {as: 'noel'}}},
  [Navigation.Settings]: {},
  [Navigation.ChangeLanguageScreen]: {params: {backTo: Navigation.Settings}},
  [Navigation.FaqScreen]: {},
  [Navigation.PDRFaqScreen]: {},
  [Navigation.NTVOFaqScreen]: {},
  [Navigation.SignUpTermsScreen]: {},
  [Navigation.DataPrivacyAndProtection]: {
    // The address needs the sandbox's apiUrl, so the whole object is made on demand.
    params: ({apiUrl}) => ({headerTitle: 'Data protection', url: `${apiUrl}/pages/Terms-and-conditions`}),
  },
  [Navigation.About]: {},
  [Navigation.MyQRCode]: {params: {userName: 'Amara Sunbird'}},
  [Navigation.Messages]: {},
  [Navigation.MessageDetail]: {params: {messageId: '1'}},
  [Navigation.DependentsList]: {},
  [Navigation.DependentInformation]: {params: {dependentId: '1'}},
  [Navigation.AddDependentScreen]: {},
  [Navigation.SingpassDependentsAuthScreen]: {
    without: {'the back end failing': 'the page inside goes away before it has been answered'},
  },
  [Navigation.SingpassDependentsProfileImportScreen]: {
    params: loginAtSingpass,
    without: {
      'the back end failing': 'hands on to the error page of the identity login',
      'no network': 'the same',
    },
  },
  [Navigation.SecondaryInformation]: {
    states: {'not verified': {answers: {'/users/get-profile': {isSingpassVerified: false}}}},
  },
  [Navigation.EventUserSecondaryInformation]: {},
  [Navigation.EmergencyConsentLearnMore]: {as: 'nobody'},
  [Navigation.ProfileEmergencyConsentLearnMore]: {},
  [Navigation.PartnerAccountsScreen]: {},
  [Navigation.ReportIssue]: {},
  [Navigation.ReportIssueSuccess]: {},
  [Navigation.WithdrawFromApp]: {},
  [Navigation.WithdrawFromAppV2]: {},
  [Navigation.WithdrawFromAppSuccessScreen]: {},
};
