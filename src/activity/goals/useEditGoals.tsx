/*
 * Lets the user change activity goals in a bottom sheet. The returned function starts the fetch;
 * its answer goes to open, which picks the goals to show and sets up the sheet, and submitting
 * there calls save. save sends only what differs from currentGoals, then decides separately
 * whether to close the sheet and whether to have the caller reload.
 */
import React from 'react';
import {useAppState} from '../../core/appState';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {useGetApiRequestEffect} from '../../api/useGetApiRequestEffect';
import {ACTIVITY_CHALLENGE_DASHBOARD} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';
import {activityDashboardApi, type BaselineWithEligibleGoals, type MetricGoal} from '../activityDashboardApi';
import {getFilteredGoals, getSelectedGoals, type GoalMap} from '../goalValues';
import {ActivityGoalSetupModal} from './ActivityGoalSetupModal';
import {getShownGoals, readBaseline} from './goalFlow';
import {useSaveGoals} from './useSaveGoals';

interface EditGoals {
  /** Today's; a metric without one is left out. */
  currentGoals: Partial<GoalMap>;
  /** Loads what shows them. */
  onSaved: () => void;
}

/** Opens the sheet in which goals are changed at any time. */
export function useEditGoals({currentGoals, onSaved}: EditGoals): () => void {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  const {navigate} = useScreenNavigation();
  const isUserGAQFit = useAppState('isUserGAQFit');
  const {updateGoals} = useSaveGoals();

  const save = async (goals: MetricGoal[]) => {
    const changed = getFilteredGoals(goals, currentGoals);
    // An empty change counts as saved without a request, so the sheet closes and onSaved is
    // skipped. A failed update leaves the sheet open for another try, yet onSaved still runs,
    // since the goals may have been stored although the answer got lost.
    const isSaved = !changed.length || (await updateGoals({goals: changed}));
    if (isSaved) BottomModalBox.hideModal();
    if (changed.length) onSaved();
  };

  const open = (answer: BaselineWithEligibleGoals) => {
    const baseline = readBaseline(answer, true);
    const goals = getShownGoals(baseline.eligibleGoals, isUserGAQFit);
    // With nothing to show, an error banner appears in place of an empty sheet.
    if (!goals.length) return BannerNotification.genericError();
    // Starts as false at each opening, so cancelling or saving does not navigate. onHelp sets it
    // before hiding the sheet, because hideComplete reads it.
    let wantsHelp = false;
    BottomModalBox.setupModal({
      appAnalyticsId: 'ActivityGoal-EditGoalsPopup',
      showModal: true,
      showCancelButton: true,
      hasOwnScrolling: true,
      closeOnBackPress: true,
      contentHeight: -1,
      // The page opens when the sheet is gone; on the way back the sheet opens again.
      hideComplete: () => {
        if (wantsHelp)
          navigate(Navigation.MyPersonalGoalsScreen, {backTo: Navigation.ActivityChallengeProgress});
      },
      children: (
        <ActivityGoalSetupModal
          {...baseline}
          title={t('ActivityChallenge-Goal-Option-Header-Title-Edit')}
          description={t('ActivityChallenge-Goal-Option-Edit-Desc')}
          selectedGoals={getSelectedGoals(goals, currentGoals)}
          currentGoals={currentGoals}
          isEditMode
          onSubmit={changed => void save(changed)}
          onHelp={() => {
            wantsHelp = true;
            BottomModalBox.hideModal();
          }}
          screenName="ActivityGoal-EditGoalsPopup"
        />
      ),
    });
  };
  const [fetchBaseline] = useGetApiRequestEffect(activityDashboardApi.fetchBaselineWithEligibleGoals, {
    showsLoader: true,
    didReceiveDataHandler: open,
  });
  // The sheet appears only once the answer has arrived, not on the press itself.
  return () => void fetchBaseline({editMode: 'true'});
}
