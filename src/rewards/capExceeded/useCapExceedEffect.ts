// Which earning cap to tell the user about. Home and the wallet share it, so that a notice acknowledged in
// one place doesn't come up in the other.
import {useEffect} from 'react';
import {useAppState, useAppStateSetters} from '../../core/appState';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import type {RewardsCategorySummary} from '../../core/sharedTypes';
import {useNewest} from '../../core/useNewest';
import {capExceededApi} from './capExceededApi';

/** A category that reaches its cap again later counts as new. */
const keyOf = ({id, capExceededAt}: RewardsCategorySummary): string => `${id}:${capExceededAt}`;

export function useCapExceedEffect(onNothingLeft?: () => void) {
  const rewardsCategoriesSummary = useAppState('rewardsCategoriesSummary');
  const recentCapAcknowledgedCategories = useAppState('recentCapAcknowledgedCategories');
  const {setRecentCapAcknowledgedCategories} = useAppStateSetters();
  const isEnabled = useFeatureFlag(featureToggleNames.plenzaCappingCapExceedModalToggle);
  const isDecided = isEnabled && rewardsCategoriesSummary !== null;
  const category = isDecided
    ? rewardsCategoriesSummary.find(
        candidate =>
          candidate.capExceeded &&
          candidate.name &&
          !candidate.capExceedAcknowledgedAt &&
          !recentCapAcknowledgedCategories.has(keyOf(candidate)),
      )
    : undefined;

  const newest = useNewest(onNothingLeft);
  const isNothingLeft = isDecided && !category;
  useEffect(() => {
    if (isNothingLeft) newest.current?.();
  }, [isNothingLeft, newest]);

  return {
    capExceededModalEnabledFor: category?.name ?? null,
    acknowledgeCapExceeded() {
      if (!category) return;
      setRecentCapAcknowledgedCategories(known => new Set([...known, keyOf(category)]));
      // Without it the notice comes back with the next start.
      void capExceededApi.acknowledgeUserCapExceededModal(category.id).catch(() => undefined);
    },
  };
}
