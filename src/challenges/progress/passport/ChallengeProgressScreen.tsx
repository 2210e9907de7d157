import React, {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../../../core/routeNames';
import type {ScreenProps} from '../../../core/screenProps';
import {CHALLENGE_MANAGEMENT} from '../../../i18n/namespaces';
import {useTranslation} from '../../../i18n/useTranslation';
import {Page} from '../../../ui/page/Page';
import {Header2} from '../../../ui/text/text';
import {defaultSpacing, FontWeight, Opacity, SpacingType} from '../../../ui/theme/theme';
import {barColors} from '../../barColors';
import {ChallengeDetailNudgeCard} from '../cards/ChallengeDetailNudgeCard';
import type {ChallengeConsentData} from '../../consent/ChallengeConsentModalBoxContainer';
import {hasConsented} from '../../consent/givenConsents';
import {ChallengeConsentNudgeCard} from '../consent/ChallengeConsentNudgeCard';
import {MetricView} from './MetricView';
import {ChallengeMetrics} from './passportRules';
import {RewardsModalView} from './RewardsModalView';
import {useChallengeProgressNtvoEffect} from './useChallengeProgressNtvoEffect';
import {useChallengeRewardsEffect} from './useChallengeRewardsEffect';

declare module '../../../core/screenProps' {
  interface RouteParams {
    ChallengeProgress: ChallengeProgressParams;
  }
}
export interface ChallengeProgressParams extends Partial<Omit<ChallengeConsentData, 'userConsent'>> {
  /** Missing means that the terms were agreed to. Links and pushes bring it as a text. */
  userConsent?: boolean | string;
  /** A metric. */
  initialSelectedTab?: string;
  /** When the link was opened. */
  linkTimestamp?: number;
}

const SCREEN_NAME = 'ChallengeProgressScreen';

type PassportScreenProps = ScreenProps<'ChallengeProgress'>;

export const ChallengeProgressScreen = (props: PassportScreenProps) => (
  // Nothing of one challenge may stay when a link leads to another one.
  <PassportPage key={props.route.params?.challengeId} {...props} />
);

function PassportPage({navigation, route}: PassportScreenProps) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const {challengeId = '', challengeName = '', termsConditionsUrl = '', ...params} = route.params ?? {};
  const [hasConsent, setHasConsent] = useState(
    // Whoever opened this page may have asked before the terms were agreed to.
    () => hasConsented(challengeId) || !['false', false].includes(params.userConsent ?? true),
  );
  const passport = useChallengeProgressNtvoEffect({challengeId, ...params, isLocked: !hasConsent});
  const rewards = useChallengeRewardsEffect();
  const {fetch, selectedMetric} = passport;

  const celebrateConsent = async () => {
    fetch.refresh();
    setHasConsent(true);
  };
  return (
    <Page
      title={t('ChallengeProgress-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      request={fetch}
      contentStyle={styles.content}
      bottom={
        <RewardsModalView
          show={rewards.shouldShowModal}
          selectedStamp={rewards.selectedStamp}
          onClose={rewards.modalOnCloseHandler}
          metric={selectedMetric}
          totalCollected={passport.data?.total ?? 0}
          screenName={SCREEN_NAME}
        />
      }
      {...barColors}
    >
      {challengeName ? <Header2 weight={FontWeight.ExtraBold} text={challengeName} /> : null}
      {hasConsent ? null : (
        <ChallengeConsentNudgeCard
          data={{challengeId, challengeName, userConsent: false, termsConditionsUrl}}
          successAction={celebrateConsent}
        />
      )}
      <View style={hasConsent ? undefined : styles.outOfReach}>
        <MetricView
          passport={passport}
          onSelectStamp={rewards.setSelectedStampData}
          screenName={SCREEN_NAME}
        />
      </View>
      <ChallengeDetailNudgeCard
        descriptionKey={selectedMetric === ChallengeMetrics.MEAL_LOG ? 'Meal Log' : 'NTVO'}
        action={() => navigation.navigate(Navigation.ChallengeDetail, {challengeId})}
        screenName={SCREEN_NAME}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: {paddingTop: defaultSpacing(SpacingType.Base), paddingBottom: defaultSpacing(SpacingType.Largest)},
  outOfReach: {opacity: Opacity.Disabled, pointerEvents: 'none'},
});
