import {Navigation} from '../../src/core/routeNames';
import type {ScreenLines} from '../sweep/screenLine';

export const screens: ScreenLines = {
  ProfileHome: {},
  [Navigation.Settings]: {},
  [Navigation.ChangeLanguageScreen]: {params: {backTo: Navigation.Settings}},
  [Navigation.FaqScreen]: {},
  [Navigation.PDRFaqScreen]: {},
  [Navigation.NTVOFaqScreen]: {},
  [Navigation.SignUpTermsScreen]: {},
  [Navigation.DataPrivacyAndProtection]: {params: {headerTitle: 'Data protection'}},
  [Navigation.About]: {},
};
