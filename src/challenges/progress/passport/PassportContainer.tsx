import React from 'react';
import {StyleSheet, View} from 'react-native';
import {joinWithDelimiter, pascalCase} from '../../../core/text';
import {CHALLENGE_MANAGEMENT} from '../../../i18n/namespaces';
import {useTranslation} from '../../../i18n/useTranslation';
import {InfoCard} from '../../../ui/cards/Card';
import {InfoType} from '../../../ui/cards/CardWrapper';
import {NudgeCard} from '../../../ui/cards/NudgeCard';
import {Header3, ParaMed} from '../../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../../ui/theme/theme';
import type {MetricPassport, PassportStamp} from '../progressApi';
import {ChallengeMetrics, dayOf, displayNameOf, intervalText} from './passportRules';
import {StampsDisplay} from './StampsDisplay';
import {TotalStamps} from './TotalStamps';

interface PassportContainerProps {
  metric: string;
  data?: MetricPassport;
  registeredDate?: string;
  onSelectStamp: (stamp: PassportStamp) => void;
  screenName: string;
}

export function PassportContainer({
  metric,
  data,
  registeredDate,
  onSelectStamp,
  screenName,
}: PassportContainerProps) {
  const start = dayOf(data?.intervalStart);
  const end = dayOf(data?.intervalEnd);
  return (
    <View style={styles.container}>
      <Passport {...{metric, start, end, onSelectStamp}} stamps={data?.stampsData ?? []} />
      <TotalStamps
        metric={metric}
        total={data?.total ?? 0}
        resetLimit={data?.resetLimit}
        isOneDay={start === end}
        registeredDate={dayOf(registeredDate)}
        screenName={joinWithDelimiter([screenName, 'PassportContainer'])}
      />
      {metric === ChallengeMetrics.MEAL_LOG ? <MealLogNudgeCards /> : null}
    </View>
  );
}

interface PassportProps extends Pick<PassportContainerProps, 'metric' | 'onSelectStamp'> {
  start: string;
  end: string;
  stamps: PassportStamp[];
}

export function Passport({metric, start, end, stamps, onSelectStamp}: PassportProps) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  const name = displayNameOf(metric);
  return (
    <InfoCard
      static
      layout={styles.passport}
      testID="passport"
      appAnalyticsId={`PassportFor-${pascalCase(name)}`}
    >
      <Header3 weight={FontWeight.ExtraBold} text={t('Passport-Header', {metric: name})} textAlign="center" />
      <ParaMed
        weight={FontWeight.Regular}
        color={ColorName.LinenDark}
        text={intervalText(start, end)}
        textAlign="center"
        layout={styles.interval}
      />
      <StampsDisplay metric={metric} stamps={stamps} onSelect={onSelectStamp} />
    </InfoCard>
  );
}

function MealLogNudgeCards() {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  return (
    <NudgeCard
      behaviour={{status: InfoType.Default}}
      title={t('MealLog-NudgeCard-Title')}
      description={t('MealLog-NudgeCard-Desc1')}
      appAnalyticsId="MealLogNudgeCard"
    />
  );
}

const smallest = defaultSpacing(SpacingType.Smallest);

const styles = StyleSheet.create({
  container: {gap: smallest},
  passport: {paddingHorizontal: 12, paddingVertical: defaultSpacing(SpacingType.Medium)},
  interval: {marginTop: smallest, marginBottom: defaultSpacing(SpacingType.Large)},
});
