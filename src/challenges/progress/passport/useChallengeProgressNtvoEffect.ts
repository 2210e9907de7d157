import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useScreenNavigation} from '../../../core/screenProps';
import {useNewDayEffect} from '../../../core/useNewDayEffect';
import {useGetApiEffect} from '../../../api/useGetApiEffect';
import {CHALLENGE_MANAGEMENT} from '../../../i18n/namespaces';
import {useTranslation} from '../../../i18n/useTranslation';
import {BannerNotification, InfoNotification} from '../../../ui/overlays/banners';
import {progressApi} from '../progressApi';
import {ChallengeMetrics, displayNameOf, intervalNotice, isComplete, metricToShow} from './passportRules';

interface PassportRequest {
  challengeId: string;
  /** A metric. The same link opened once more chooses it once more: the time tells the two apart. */
  initialSelectedTab?: string;
  linkTimestamp?: number;
  /** Nothing can be collected yet, so nobody is spurred on. */
  isLocked: boolean;
}

export function useChallengeProgressNtvoEffect({
  challengeId,
  initialSelectedTab,
  linkTimestamp,
  isLocked,
}: PassportRequest) {
  const {t, i18n} = useTranslation(CHALLENGE_MANAGEMENT);
  const navigation = useScreenNavigation();
  const [answer, fetch] = useGetApiEffect(progressApi.fetchChallengeProgressNtvo, challengeId);
  useNewDayEffect(fetch.retry, {alsoOnReturn: true});

  const link = `${initialSelectedTab} ${linkTimestamp}`;
  const [choice, choose] = useState<{metric: string; link: string}>();
  const chosen = choice?.link === link ? choice.metric : undefined;
  const selectedMetric = answer ? metricToShow(answer, chosen, initialSelectedTab) : ChallengeMetrics.FOOD;
  const data = answer?.metric[selectedMetric];
  const selectedMetricCompleted = isComplete(data);

  const metrics = Object.keys(answer?.metric ?? {});
  const tabItems = metrics.map(value => ({value, label: displayNameOf(value), testID: `${value}-id`}));

  // The notice would hide the title of the next page.
  const takeNoticeBack = useRef<() => void>(undefined);
  useEffect(() => navigation.addListener('blur', () => takeNoticeBack.current?.()), [navigation]);
  useEffect(() => () => takeNoticeBack.current?.(), []);
  const checkAndShowFinalPageNotification = useEffectEvent(() => {
    const notice = isLocked ? undefined : intervalNotice(data);
    if (!notice) return;
    const text = t(notice, {metricDisplayName: displayNameOf(selectedMetric).toLowerCase()});
    let isInView = true;
    // Whoever has just joined reads first that they have.
    BannerNotification.afterOutcome(() => {
      if (isInView && navigation.isFocused()) takeNoticeBack.current = InfoNotification.show(text);
    });
    return () => {
      isInView = false;
    };
  });
  // Once for each passport that comes into view. A load takes the old answer away first, a refresh doesn't.
  const isShown = !!answer;
  // An app that a link has started may learn its language only now.
  const {language} = i18n;
  useEffect(
    () => checkAndShowFinalPageNotification(),
    [isShown, selectedMetric, selectedMetricCompleted, language],
  );

  return {
    fetch,
    data,
    registeredDate: answer?.registeredDate,
    tabItems: tabItems.length > 1 ? tabItems : [],
    selectedMetric,
    selectedMetricCompleted,
    changeTabItem: (metric: string) => choose({metric, link}),
  };
}
