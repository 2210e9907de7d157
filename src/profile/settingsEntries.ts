// The settings list as data: the sections of rows that lead somewhere, and when each row is shown.
import {Navigation} from '../core/routeNames';
import type {ScreenNavigation} from '../core/screenProps';
import type {Translate} from '../i18n/textKeys';

/**
 * One row of the list. The row knows nothing of its section, and its press handler is ready to be
 * called without arguments.
 */
export interface SettingsEntry {
  /** The last part of the analytics identifier. */
  name: string;
  text: string;
  description?: string;
  /**
   * Set only by rows that depend on a fact. The others leave it undefined, which must not be taken
   * for the false of a hidden row.
   */
  isShown?: boolean;
  onPress: () => void;
}

/**
 * What the list depends on is handed in, so building it needs no hooks, and the forms stay with
 * the caller that opens them.
 */
interface SettingsFacts {
  t: Translate<'user-management'>;
  navigate: ScreenNavigation['navigate'];
  isMultilingual: boolean;
  /**
   * Governs two rows in different sections, `SubmitFeedback` and `ContactHelpdesk`.
   */
  hasFeedback: boolean;
  /**
   * Reversed for the row: true here gives `isShown: false`.
   */
  hidesRewardsTerms: boolean;
  isWithdrawalV2: boolean;
  configs: Record<string, string>;
  openFeedbackForm: () => void;
  openHelpdeskForm: () => void;
}

/**
 * Builds the sections in the order in which they are returned. Hidden rows are in the result too,
 * with `isShown` false, so leaving them out is up to the caller. The texts are translated during
 * the call, which means that a new language or a changed fact needs a new call.
 */
export function settingsSections(facts: SettingsFacts): {heading: string; entries: SettingsEntry[]}[] {
  const {t, navigate, configs, hasFeedback} = facts;
  // Gives back a press handler instead of navigating at once, since its calls run while the list
  // is being built. The title is fixed then, and the address is looked up under `key` on the
  // press. The rewards FAQ row, for example, opens `DataPrivacyAndProtection` with
  // `configs['TAVR_APP_REWARD_FAQ']` as its `url`.
  const openPage = (headerTitle: string, key: string) => () =>
    navigate(Navigation.DataPrivacyAndProtection, {headerTitle, url: configs[key]});

  return [
    {
      heading: t('Settings-Heading-General'),
      entries: [
        {
          name: 'ChangeLanguageScreen',
          text: t('Settings-ListItem-Change-Language'),
          description: 'English/ 中文/ Bahasa Melayu/ தமிழ்',
          isShown: facts.isMultilingual,
          onPress: () => navigate(Navigation.ChangeLanguageScreen, {backTo: Navigation.Settings}),
        },
        {
          name: 'ViewLinkedPartnerAccounts',
          text: t('Settings-ListItem-ViewPartnerAccts'),
          onPress: () => navigate(Navigation.PartnerAccountsScreen),
        },
        {
          name: 'ViewRewardsT&C',
          text: t('Settings-ListItem-ViewRewardsT&C'),
          isShown: !facts.hidesRewardsTerms,
          onPress: () => navigate(Navigation.RewardTerms),
        },
        {
          name: 'ViewAppTermsOfUse',
          text: t('Settings-ListItem-ViewAppTerms'),
          // Shares its route with the link in `WithdrawalInformation`, so a change to that route's
          // params concerns both.
          onPress: () => navigate(Navigation.SignUpTermsScreen),
        },
        {
          name: 'SubmitFeedback',
          text: t('Settings-ListItem-SubmitFeedBack'),
          isShown: hasFeedback,
          onPress: facts.openFeedbackForm,
        },
      ],
    },
    {
      heading: t('Settings-Heading-FAQ'),
      entries: [
        {
          name: 'ViewPDRChallengeFAQ',
          text: t('Settings-ListItem-ViewPDRFAQ'),
          onPress: () => navigate(Navigation.PDRFaqScreen),
        },
        {
          name: 'ViewNTVOChallengeFAQ',
          text: t('Settings-ListItem-ViewNTVOFAQ'),
          onPress: () => navigate(Navigation.NTVOFaqScreen),
        },
        {
          name: 'ViewRewardsFAQ',
          text: t('Settings-ListItem-ViewRewardsFAQ'),
          onPress: openPage(t('RewardsFAQ-AppHeader'), 'TAVR_APP_REWARD_FAQ'),
        },
        {
          name: 'ViewAppFAQ',
          text: t('Settings-ListItem-ViewAppFAQ'),
          onPress: () => navigate(Navigation.FaqScreen),
        },
      ],
    },
    {
      heading: t('Settings-Heading-Support'),
      entries: [
        {
          name: 'ContactHelpdesk',
          text: t('Settings-ListItem-ContactHelpdesk'),
          isShown: hasFeedback,
          onPress: facts.openHelpdeskForm,
        },
        {
          name: 'SendDiagnosticReport',
          text: t('Settings-ListItem-SendDiagnosticReport'),
          onPress: () => navigate(Navigation.ReportIssue),
        },
        {
          name: 'WithdrawFromTavrin',
          text: t('Settings-ListItem-Withdraw'),
          // The route is chosen on the press, but from the facts that this list was built with:
          // true leads to `WithdrawFromAppV2`, false to `WithdrawFromApp`.
          onPress: () =>
            navigate(facts.isWithdrawalV2 ? Navigation.WithdrawFromAppV2 : Navigation.WithdrawFromApp),
        },
      ],
    },
    {
      heading: t('Settings-Heading-DataPrivacyProtection'),
      entries: [
        {
          name: 'ViewPrivacyStatement',
          text: t('Settings-ListItem-ViewPrivacyStatement'),
          onPress: openPage(t('PrivacyStatement-AppHeader'), 'TAVR_APP_PRIVACY_STATEMENT'),
        },
        {
          name: 'ReportVulnerability',
          text: t('Settings-ListItem-ReportVulnerability'),
          onPress: openPage(t('Settings-ListItem-ReportVulnerability'), 'TAVR_APP_REPORT_VULNERABILITY'),
        },
      ],
    },
    {
      heading: t('Settings-Heading-About'),
      entries: [
        {
          name: 'AboutTavr',
          text: t('Settings-ListItem-AboutTavr'),
          onPress: () => navigate(Navigation.About),
        },
      ],
    },
  ];
}
