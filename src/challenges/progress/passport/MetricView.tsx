import React from 'react';
import {Image, View} from 'react-native';
import {joinWithDelimiter} from '../../../core/text';
import {CHALLENGE_MANAGEMENT} from '../../../i18n/namespaces';
import {useTranslation} from '../../../i18n/useTranslation';
import {FullScreenEmptyView} from '../../../ui/states/EmptyView';
import {SelectionTab} from '../../../ui/tabs/SelectionTab';
import type {PassportStamp} from '../progressApi';
import {PassportContainer} from './PassportContainer';
import {passportPicture} from './passportPictures';
import {displayNameOf} from './passportRules';
import type {useChallengeProgressNtvoEffect} from './useChallengeProgressNtvoEffect';

interface MetricViewProps {
  passport: ReturnType<typeof useChallengeProgressNtvoEffect>;
  onSelectStamp: (stamp: PassportStamp) => void;
  screenName: string;
}

/** The passport of one metric, with the others a tab away. */
export function MetricView({passport, onSelectStamp, screenName}: MetricViewProps) {
  const {data, registeredDate, tabItems, selectedMetric} = passport;
  return (
    <View>
      {tabItems.length ? (
        <SelectionTab
          items={tabItems}
          selectedValue={selectedMetric}
          didSelect={passport.changeTabItem}
          screenName={joinWithDelimiter([screenName, 'SelectionTab'])}
        />
      ) : null}
      {passport.selectedMetricCompleted ? (
        <CompletedView metric={selectedMetric} />
      ) : (
        <PassportContainer
          metric={selectedMetric}
          data={data}
          registeredDate={registeredDate}
          onSelectStamp={onSelectStamp}
          screenName={screenName}
        />
      )}
    </View>
  );
}

function CompletedView({metric}: {metric: string}) {
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  return (
    <FullScreenEmptyView
      icon={<Image source={passportPicture(metric, 'Completed')} accessibilityIgnoresInvertColors />}
      title={t('Completed-Empty-Title', {metric: displayNameOf(metric)})}
      description={t('Completed-Empty-Desc')}
      screenName="ChallengesScreen-CompletedView"
    />
  );
}
