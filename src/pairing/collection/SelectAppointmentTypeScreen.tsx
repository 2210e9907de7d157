/*
 * Lets the user choose what an appointment is for and hands the choice, with the current flags, to
 * `makeAppointment`. One feature flag picks the set of cards, another decides whether support is a
 * help link or a card of its own. `choose` doesn't wait for the answer: a challenge that must be
 * joined comes back through the hook's state, and an effect then opens a sheet for it. Closing the
 * sheet clears that state, which makes room for the next answer.
 */
import React, {useEffect, useEffectEvent} from 'react';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {IllustrationCard} from '../../ui/cards/imageCards';
import {PlainCard} from '../../ui/cards/PlainCard';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';
import {NeedHelpEntryPoint} from '../../ui/page/NeedHelpEntryPoint';
import {Page} from '../../ui/page/Page';
import {Header2, ParaMed} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import type {ChallengeInfo} from '../../challenges/challenge';
import {AppointmentType} from './appointmentTypes';
import {useAppointmentFlags} from './booking';
import {JoinChallengeView} from './JoinChallengeView';
import {useDashboardAppointmentEffect} from './useDashboardAppointmentEffect';

/**
 * Bundled pictures, which React Native represents as numbers; hence the casts where the
 * illustration cards take them.
 */
const {collection, exchange} = AppAssets.images.trackers;
const {Collection, Exchange, GeneralSupport} = AppointmentType;

type Choose = (type: AppointmentType) => void;

/** Links and announcements lead here: what is the appointment for? */
export function SelectAppointmentTypeScreen({navigation, route}: ScreenProps<'SelectAppointmentTypeScreen'>) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const isCollectionOn = useFeatureFlag(featureToggleNames.collectionToggle);
  // When this is on, general support can't be chosen here: the link to the contact page takes the
  // place of its card, whichever set of cards is shown above.
  const hasHelp = useFeatureFlag(featureToggleNames.mvlTrackerNeedHelpToggle);
  const flags = useAppointmentFlags();
  // Everything but `makeAppointment` is passed straight on to the sheet's hook, so the names the
  // two hooks use must agree.
  const {makeAppointment, ...required} = useDashboardAppointmentEffect();
  useJoinChallengeSheet({...required, navigation});
  // Reads the flags of the latest render at the moment of the press. `void` lets the promise go,
  // since the part of the outcome this screen handles arrives in `required`.
  const choose: Choose = type => void makeAppointment(type, flags);

  return (
    <Page
      title={isCollectionOn ? t('MVL-Tracker-AppHeader') : t('Appointment-AppHeader')}
      screenName="SelectAppointmentTypeScreen"
      route={route}
    >
      {isCollectionOn ? (
        <SelfCollectionEntriesScreen choose={choose} />
      ) : (
        <AppointmentCards choose={choose} />
      )}
      {hasHelp ? (
        <NeedHelpEntryPoint
          screenName="MVL-Tracker"
          screenToNavigate={Navigation.MVLTrackerContactUsScreen}
          translationKey="MVL-Tracker-Link-NeedHelp"
          namespace={DASHBOARD_MANAGEMENT}
        />
      ) : (
        <AppointmentCard name="Support" onPress={() => choose(GeneralSupport)} />
      )}
    </Page>
  );
}

/**
 * Not a page in spite of its name: it returns a fragment that `SelectAppointmentTypeScreen` places
 * inside its own `Page`.
 */
function SelfCollectionEntriesScreen({choose}: {choose: Choose}) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  return (
    <>
      <Header2 weight={FontWeight.ExtraBold} text={t('MVL-Tracker-Title')} />
      <IllustrationCard
        behaviour={{onPress: () => choose(Collection)}}
        imageSource={collection as number}
        title={t('MVL-Tracker-CollectNewTracker-Title')}
        description={t('MVL-Tracker-CollectNewTracker-Description')}
        appAnalyticsId="SelfCollectionEntries-CollectionSection"
      />
      <IllustrationCard
        behaviour={{onPress: () => choose(Exchange)}}
        imageSource={exchange as number}
        title={t('MVL-Tracker-ExchangeTracker-Title')}
        description={t('MVL-Tracker-ExchangeTracker-Description')}
        appAnalyticsId="SelfCollectionEntries-ExchangeSection"
      />
    </>
  );
}

/**
 * Leaves out the support card, because the parent adds that below either set of cards, depending
 * on the help flag.
 */
function AppointmentCards({choose}: {choose: Choose}) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  return (
    <>
      <Header2 weight={FontWeight.ExtraBold} text={t('Appointment-Title')} />
      <ParaMed weight={FontWeight.Regular} text={t('Appointment-Desc')} />
      <AppointmentCard name="Collect" onPress={() => choose(Collection)} />
      <AppointmentCard name="Exchange" onPress={() => choose(Exchange)} />
    </>
  );
}

/**
 * The name is part of the text keys and of the analytics item: 'Collect' reads
 * 'Appointment-Card-Collect-Title' and 'Appointment-Card-Collect-Desc' and reports 'CollectCard'.
 * A further name needs both texts.
 */
function AppointmentCard({name, onPress}: {name: 'Collect' | 'Exchange' | 'Support'; onPress: () => void}) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  return (
    <PlainCard
      behaviour={{onPress}}
      title={t(`Appointment-Card-${name}-Title`)}
      description={t(`Appointment-Card-${name}-Desc`)}
      appAnalyticsId="HomeScreen-BookAppointment-SelectAppointmentTypeItem"
      appAnalyticsParams={{item: `${name}Card`}}
    />
  );
}

interface JoinChallengeSheet {
  requiredChallenge?: ChallengeInfo;
  missUserConsent: boolean;
  /**
   * Must empty `requiredChallenge`. React compares effect dependencies by identity, so setting the
   * same object again without clearing it would not open the sheet a second time.
   */
  clearRequiredChallenge: () => void;
  navigation: ScreenProps<'SelectAppointmentTypeScreen'>['navigation'];
}

/** Opens once for each answer that asks for a challenge. However it closes, the challenge is forgotten. */
function useJoinChallengeSheet({
  requiredChallenge,
  missUserConsent,
  clearRequiredChallenge,
  navigation,
}: JoinChallengeSheet): void {
  // An effect event sees the latest `missUserConsent` and `navigation` without making them
  // dependencies. As dependencies, a change in either would open the sheet again while the
  // challenge stayed the same. The challenge itself is an argument because it is what triggers the
  // opening.
  const showingJoinChallengeModal = useEffectEvent((challengeToJoin: ChallengeInfo) => {
    // Only hides the sheet. Clearing the challenge is left to `hideComplete`, so the buttons
    // inside the sheet need no clean-up of their own.
    const close = () => BottomModalBox.hideModal();
    BottomModalBox.setupModal({
      showModal: true,
      showCancelButton: true,
      closeOnBackPress: true,
      appAnalyticsId: 'SelectAppointmentTypeScreen-JoinChallengePopup',
      hideComplete: clearRequiredChallenge,
      children: (
        <JoinChallengeView
          challengeToJoin={challengeToJoin}
          missUserConsent={missUserConsent}
          navigation={navigation}
          onAction={close}
          onCancel={close}
        />
      ),
    });
  });
  // After the sheet has closed, the cleared challenge runs this once more, and the check keeps it
  // from opening an empty sheet.
  useEffect(() => {
    if (requiredChallenge) showingJoinChallengeModal(requiredChallenge);
  }, [requiredChallenge]);
}
