import {useEffect, useEffectEvent} from 'react';
import {useAppState, useAppStateSetters} from '../core/appState';
import {useFeatureFlag} from '../core/featureFlags';
import {featureToggleNames} from '../core/featureToggles';
import {resetRefreshDashboardArcPrompt} from '../core/refreshFlags';
import {DashboardArcPromptRefreshStatus} from '../core/sharedTypes';
import {useNewDayEffect} from '../core/useNewDayEffect';
import {useGetApiEffect} from '../api/useGetApiEffect';
import {promptApi, PromptSource, type PromptTemplate} from './prompts';

/** The back end's words for an arc or a message box, where there are any. */
export function usePromptEffect(source: PromptSource, template: PromptTemplate, isTrackerAbsent: boolean) {
  const isEnabled = useFeatureFlag(featureToggleNames.promptsAndAnimationToggle);
  const isActive = isEnabled && !isTrackerAbsent;
  const [prompt, fetch] = useGetApiEffect(promptApi.getPrompt, {source, template}, {autoFetch: false});

  const isRaised = useAppState('refreshDashboardArcPromptToggle') === DashboardArcPromptRefreshStatus.REFRESH;
  const setters = useAppStateSetters();
  const answerFlag = useEffectEvent(() => {
    if (isEnabled) fetch.retry();
    resetRefreshDashboardArcPrompt(setters);
  });
  useEffect(() => {
    if (isRaised) answerFlag();
  }, [isRaised]);

  const begin = useEffectEvent(() => fetch.retry());
  // Home's arc waits for a sync or a return to home.
  const beginsByItself = isActive && source !== PromptSource.DASHBOARD;
  useEffect(() => {
    if (beginsByItself) begin();
  }, [beginsByItself]);
  useNewDayEffect(
    () => {
      if (isActive) fetch.retry();
    },
    {alsoOnReturn: true},
  );
  return {prompt, fetch};
}
