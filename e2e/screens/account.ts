import {Navigation} from '../../src/core/routeNames';
import {SingpassUserFlow} from '../../src/core/sharedTypes';
import type {Sandbox} from '../../sandbox/serve/start';
import type {ScreenLines} from '../sweep/screenLine';

const as = 'nobody';
const code = {otpToken: 'x', mobileNumber: '90000001'};
const signUp = {userFlow: SingpassUserFlow.SIGNUP};
const verify = {userFlow: SingpassUserFlow.VERIFY};

/** Somebody comes back from the identity login; Sana has no account yet. */
const afterSingpass =
  (personId = 'sana') =>
  ({world}: Sandbox) => {
    const grant = {authToken: 'sweep', state: 'sweep', personId, expiresAt: Infinity, hasNoData: false};
    world.grants.set(grant.authToken, grant);
    return {...signUp, authToken: grant.authToken, state: grant.state};
  };

export const screens: ScreenLines = {
  [Navigation.Welcome]: {as},
  [Navigation.Login]: {
    as,
    params: {showBackButton: true},
    states: {
      'wrong numbers': {
        steps: [
          {field: 'NRIC', text: 'S123'},
          {field: 'Mobile', text: '712'},
        ],
      },
    },
  },
  [Navigation.Otp]: {
    as,
    params: {...code, resendRemaining: 2},
    states: {'no more codes': {params: {...code, resendRemaining: 0}}},
  },
  [Navigation.SignUp]: {as},
  [Navigation.AccountLocked]: {as},
  [Navigation.LoggedOut]: {as},
  [Navigation.GetHelp]: {as},
  [Navigation.ChangeMobileNumberScreen]: {as, params: signUp},
  [Navigation.ContactUsScreen]: {as},
  [Navigation.SingpassConsentScreen]: {as, params: signUp},
  [Navigation.SingpassDataUsageScreen]: {as, params: signUp},
  [Navigation.SingpassAuthScreen]: {as, params: signUp},
  [Navigation.SingpassPersonalInformationScreen]: {
    as,
    params: afterSingpass(),
    states: {
      'has an account': {params: afterSingpass('amara')},
      'light edition': {params: afterSingpass('lina')},
    },
  },
  [Navigation.SingpassValidationErrorScreen]: {
    as,
    params: {...signUp, businessError: {code: 'Tavr-BFF-SINGPASS-004', message: 'No'}},
  },
  [Navigation.SingpassSessionExpiredScreen]: {as},
  [Navigation.TermsAndConditionsScreen]: {
    as,
    params: ({apiUrl}) => ({fullTnCHtmlLink: `${apiUrl}/pages/Terms-and-conditions`}),
  },

  [Navigation.TnCSummaryScreen]: {as: 'tessa', params: verify},
  [Navigation.SingpassUpdateConsentScreen]: {params: {userFlow: SingpassUserFlow.UPDATE}},
  [Navigation.SingpassUpdateSuccessScreen]: {},
  [Navigation.SingpassPrimaryInformation]: {},
  [Navigation.SingpassPrimaryInfoReadOnly]: {},
};
