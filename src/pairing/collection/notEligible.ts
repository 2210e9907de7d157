/*
 * Builds what the non-eligibility page shows when a user may not book: a title, the reasons and a
 * button that leads home. The appointment type picks one of two sets of texts, and the button is
 * added to either. Texts are translated while the data is built, so each call gives them in the
 * language of that moment.
 */
import {Navigation} from '../../core/routeNames';
import type {ScreenNavigation} from '../../core/screenProps';
import {translate} from '../../i18n/i18n';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import type {TextKey} from '../../i18n/textKeys';
import {AppointmentType} from './appointmentTypes';
import type {NonEligibleViewData} from './AppointmentNonEligibilityScreen';

/**
 * A plain function rather than the translation hook, since getNonEligibleData is called after a
 * request and not while rendering.
 */
const text = (key: TextKey<typeof DASHBOARD_MANAGEMENT>) => translate(key, {ns: DASHBOARD_MANAGEMENT});
const bullet = (key: TextKey<typeof DASHBOARD_MANAGEMENT>) => `•${text(key)}`;

/** How to exchange a faulty tracker instead. */
const exchangeInstead = () =>
  [
    text('AppointmentSupport-CollectionNotEligible-IsEligible-IfHaveCollected') +
      text('AppointmentSupport-CollectionNotEligible-IsEligible-IfHaveCollected-Suffix1'),
    [
      text('AppointmentSupport-CollectionNotEligible-IsEligible-IfHaveCollected-Step1'),
      text('AppointmentSupport-CollectionNotEligible-IsEligible-IfHaveCollected-Step2'),
    ].join('\n'),
    text('AppointmentSupport-CollectionNotEligible-IsEligible-ReasonInstruction'),
  ].join('\n\n');

/**
 * The last reason is one string of three paragraphs parted by blank lines; its middle paragraph
 * holds two steps on lines of their own.
 */
const forCollection = () => ({
  title: text('AppointmentSupport-CollectionNotEligible-IsEligible-Title'),
  reasons: [
    text('AppointmentSupport-Collection-Desc3'),
    text('AppointmentSupport-Collection-Desc7'),
    text('AppointmentSupport-Collection-Desc8'),
    text('AppointmentSupport-Collection-Desc9'),
    exchangeInstead(),
  ],
});

/**
 * Serves each type but Collection. These reasons carry their own bullet sign, which those for
 * collection do not.
 */
const forOthers = () => ({
  title: text('AppointmentSupport-ExchangeNotEligible-IsEligible-Title'),
  reasons: [
    bullet('AppointmentSupport-ExchangeNotEligible-HaveCollected'),
    bullet('AppointmentSupport-ExchangeNotEligible-IsEligible-IfHaveCollected'),
  ],
});

/**
 * Title and reasons are finished texts, but primaryBtn is handed on as a text key.
 */
export const getNonEligibleData = (
  navigation: ScreenNavigation,
  type: AppointmentType,
): NonEligibleViewData => ({
  ...(type === AppointmentType.Collection ? forCollection() : forOthers()),
  primaryBtn: 'Global-CTA-GoToHome',
  onPressPrimaryBtn: () => navigation.navigate(Navigation.HomeScreen),
});
