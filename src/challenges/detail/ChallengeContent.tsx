// What a challenge's page says.
import React from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {userApi} from '../../api/userApi';
import {CHALLENGE_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {openUrl} from '../../native/links';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {
  CalendarIcon,
  EmailIcon,
  PersonIcon,
  PhoneIcon,
  TermsIcon,
  WebsiteIcon,
} from '../../ui/icons/detailIcons';
import {InfoIcon, WarningIcon} from '../../ui/icons/marks';
import {BannerNotification} from '../../ui/overlays/banners';
import {ActionSection, ContentSection, HeaderSection} from '../../ui/page/detailBlocks';
import {Header2} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {openLink} from '../../ui/web/openLink';
import {ChallengeStateStatus, type ChallengeInfo} from '../challenge';
import {actionOf, getParticipationDetails, isMissingCommunityInfo} from './detailRules';

/**
 * At most one warning stands above the dates. A refusal wins over a missing address, so the two
 * cards never appear together.
 */
export function ChallengeContentHeader({challenge}: {challenge: ChallengeInfo}) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  // All three have to hold. A member who is still in has canJoin false and sees no refusal, even
  // with isEligible false, and nobody sees one once the challenge has ended. A missing isEligible
  // counts as not eligible.
  const isRefused =
    actionOf(challenge).canJoin &&
    challenge.challengeState !== ChallengeStateStatus.ENDED &&
    !challenge.isEligible;
  return (
    <>
      <Header2 weight={FontWeight.ExtraBold} text={challenge.name} textAlign="left" />
      {isRefused ? (
        <NudgeCard
          behaviour={{status: InfoType.Error}}
          icon={<WarningIcon />}
          title={t('ChallengeDetails-NudgeCard-NotEligibleToJoin-Title')}
          description={t('ChallengeDetails-NudgeCard-NotEligibleToJoin-Desc')}
          appAnalyticsId="ChallengeContent-InEligible-Card"
        />
      ) : null}
      {!isRefused && isMissingCommunityInfo(challenge) ? (
        <CommunityInfoErrorCards userPostalCode={challenge.userPostalCode} />
      ) : null}
      <When challenge={challenge} />
    </>
  );
}

/**
 * Each row needs its own text, so with neither dateRange nor criteria nothing is drawn. The entry
 * code page uses this as well, without the warnings of the header.
 */
export function When({challenge: {dateRange, criteria}}: {challenge: ChallengeInfo}) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  return (
    <>
      {dateRange ? (
        <HeaderSection icon={<CalendarIcon />} title={t('Global-Label-When')} text={dateRange} />
      ) : null}
      {criteria ? (
        <HeaderSection icon={<PersonIcon />} title={t('Global-Label-WhoCanJoin')} text={criteria} />
      ) : null}
    </>
  );
}

/** A community challenge goes by where somebody lives. */
function CommunityInfoErrorCards({userPostalCode}: Pick<ChallengeInfo, 'userPostalCode'>) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const {push} = useScreenNavigation();
  // Needed for the link alone: the card shows without waiting for the profile, and "Manage" joins
  // it once there is a user to hand to the next page. If the profile can't be fetched, the card
  // stays without a link.
  const [user] = useGetApiEffect(userApi.fetchUserProfile);
  // The card is drawn only if the postal code or the GRC is missing. So a postal code that is
  // there means that the GRC is not: '1' without userGRC gives PostalCodeUnavailable, and no
  // postal code gives NoPostalCode.
  const problem = userPostalCode ? 'PostalCodeUnavailable' : 'NoPostalCode';
  return (
    <NudgeCard
      behaviour={{status: InfoType.Error}}
      icon={<WarningIcon />}
      title={t(`ChallengeDetails-CommChallenge-NudgeCard-${problem}-Title`)}
      description={t(`ChallengeDetails-CommChallenge-NudgeCard-${problem}-Desc`)}
      link={
        user
          ? {
              text: t('Global-CTA-Manage'),
              onPress: () => push(Navigation.SecondaryInformation, {user}),
              appAnalyticsId: 'CommunityInfoError-InfoMissing-Link',
            }
          : undefined
      }
      appAnalyticsId="CommunityInfoError-InfoMissing-Card"
    />
  );
}

/**
 * The press handlers don't wait for the promise, so a failure has to be caught here; it ends in a
 * banner instead of an unhandled rejection.
 */
const open = (address: string) => void openUrl(address).catch(() => BannerNotification.genericError());

interface ContactsProps {
  challenge: ChallengeInfo;
  /** Before the entry code: the website comes first, and nothing follows. */
  isRestricted?: boolean;
  /**
   * The start of each row's own screenName: 'ChallengeRestricted' gives
   * 'ChallengeRestricted-phone' for the phone.
   */
  screenName: string;
}

/**
 * Builds a candidate for each contact, drops the missing ones and returns the rest as an array of
 * rows, without a wrapper. Both the detail page and the entry code page draw their contacts
 * through it.
 */
export function Contacts({challenge, isRestricted = false, screenName}: ContactsProps) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const {phone, email, website} = challenge;
  // A missing contact leaves its empty value in the list until the filter below removes it. The
  // ids are written differently on the restricted page, and they become part of the row's
  // screenName, so changing their case changes that name too.
  const people = [
    phone && {
      id: isRestricted ? 'phone' : 'Phone',
      icon: <PhoneIcon width={16} height={16} />,
      text: phone,
      // Blanks are taken out for the link only: '12 34' is shown as it came and dialled as
      // tel:1234.
      onPress: () => open(`tel:${phone.replace(/\s/g, '')}`),
    },
    email && {
      id: isRestricted ? 'email' : 'Email',
      icon: <EmailIcon />,
      text: email,
      onPress: () => open(`mailto:${email}`),
    },
  ];
  const site = website && {
    id: 'Official-Website',
    icon: <WebsiteIcon />,
    text: isRestricted ? t('Global-CTA-Website') : t('Global-CTA-OfficialWebsite'),
    // The website goes through openLink, not through open, so the banner for a failed opening
    // doesn't apply here.
    onPress: () => void openLink(website),
  };
  // Restricted gives website, phone, email; otherwise it is phone, email, website. Filtering comes
  // before the rows are drawn because the separator goes by rows.length: with a single restricted
  // row, 0 < 0 is false and no line follows it.
  const rows = (isRestricted ? [site, ...people] : [...people, site]).filter(row => !!row);
  // The id is taken out of the row to serve as its key; the rest goes to ActionSection as it is.
  return rows.map(({id, ...row}, index) => (
    <ActionSection
      {...row}
      key={id}
      separator={!isRestricted || index < rows.length - 1}
      screenName={`${screenName}-${id}`}
    />
  ));
}

interface ChallengeContentViewProps {
  challenge: ChallengeInfo;
  /**
   * The page gives the same action to JoinBar, so both ways to the terms behave alike.
   */
  openTerms: () => void;
  screenName: string;
}

export function ChallengeContentView({challenge, openTerms, screenName}: ChallengeContentViewProps) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  // Undefined when a value is missing or the kind of challenge has no lines of its own; the card
  // is then left out as a whole.
  const participation = getParticipationDetails(challenge, t);
  return (
    <>
      <ChallengeContentHeader challenge={challenge} />
      {challenge.description ? (
        <ContentSection
          title={t('ChallengeDetails-Heading-AboutThisChallenge')}
          text={challenge.description}
        />
      ) : null}
      {challenge.details ? (
        <ContentSection title={t('ChallengeDetails-Heading-KeyDetails')} text={challenge.details} />
      ) : null}
      {participation ? (
        <NudgeCard
          behaviour={{status: InfoType.Success}}
          icon={<InfoIcon />}
          title={t('ChallengeDetails-Heading-ParticipationDetails')}
          description={participation}
          appAnalyticsId={`${screenName}-Participant-Details-Card`}
        />
      ) : null}
      <Contacts challenge={challenge} screenName={screenName} />
      <ActionSection
        icon={<TermsIcon />}
        text={t('Global-CTA-TermsConditions')}
        onPress={openTerms}
        screenName={`${screenName}-TermsAndConditions`}
      />
    </>
  );
}
