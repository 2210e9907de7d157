// Home's sheets about goals: an introduction, then the goals themselves. Closing them asks whether to
// skip: the first goals are then set by default, later ones stay.
import React, {useEffect, useEffectEvent, useState} from 'react';
import {AnalyticsEvents, logAnalyticsEvent} from '../../core/analytics';
import {useAppState} from '../../core/appState';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {ACTIVITY_CHALLENGE_DASHBOARD} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {BottomModal} from '../../ui/overlays/BottomModal';
import type {MetricGoal} from '../activityDashboardApi';
import {getFilteredGoals} from '../goalValues';
import {ActivityGoalSetupModal} from './ActivityGoalSetupModal';
import {
  fetchGoalQuestion,
  getFirstGoals,
  getScreenName,
  getShownGoals,
  hasBaselineFor,
  ModalType,
  popupName,
  type GoalQuestion,
} from './goalFlow';
import {BaselineProgressModal, ReadyToGetStartedModal} from './introductions';
import {useSaveGoals} from './useSaveGoals';

interface HandlerProps {
  /** Once nothing is left to ask. */
  nextModal: () => void;
}

/**
 * Decides whether there is anything to ask at all. Either the sheet takes over and calls nextModal
 * when it is done, or the effect below calls it straight away.
 */
export function ActivityGoalModalHandler({nextModal}: HandlerProps) {
  const isUserGAQFit = useAppState('isUserGAQFit');
  // The question is null without a tracker, or when the baseline has been acknowledged before.
  const [question, {isLoading}] = useGetApiEffect(fetchGoalQuestion, undefined, {}, nextModal);
  // Which goals suit somebody can't be said before their health status is known.
  const isAsked =
    !!question &&
    isUserGAQFit !== undefined &&
    getShownGoals(question.eligibleGoals, isUserGAQFit).length > 0;
  // Stays false while loading, or the queue would move on before the question has arrived. After
  // that, an unknown health status counts as nothing to ask, just like an empty list of cards.
  const hasNothingToAsk = !isLoading && !isAsked;
  // Gives the effect the latest nextModal without making it a dependency. Otherwise a parent that
  // passes a new function on each render would set off the effect again and hand over more than
  // once.
  const handOver = useEffectEvent(nextModal);
  useEffect(() => {
    if (hasNothingToAsk) handOver();
  }, [hasNothingToAsk]);
  return isAsked ? <GoalSheet question={question} nextModal={nextModal} /> : null;
}

/**
 * Leads through one of two rounds, told apart by currentGoals. Without them an invitation comes
 * first and then the first goals; with them the new averages come first and then the update. Each
 * introduction moves on by changing modalType, and both rounds save through submit.
 */
function GoalSheet({question, nextModal}: HandlerProps & {question: GoalQuestion}) {
  const {navigate} = useScreenNavigation();
  const {id, eligibleGoals, baselines, currentGoals} = question;
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  const isUserGAQFit = useAppState('isUserGAQFit');
  const save = useSaveGoals();
  // Read on the first render only; later steps come from the onNext callbacks.
  const [modalType, setModalType] = useState(
    currentGoals ? ModalType.BASELINE_PROGRESS : ModalType.READY_TO_GET_STARTED,
  );
  const {isShown, show, hide, end, onHidden} = useSheetEnd(nextModal);
  // Changes with the step, for instance "ActivityGoal-UpdateGoalsPopup". The ids of the buttons
  // and cards below begin with it, and the tests look them up by it.
  const screenName = joinWithDelimiter(['ActivityGoal', getScreenName(modalType)]);

  // The sheet closes only after a save that succeeded. After a failed one it stays open with the
  // choices still in it, so that saving can be tried again.
  const submit = async (goals: MetricGoal[]) => {
    if (!currentGoals) return (await save.setGoals(goals)) && end();
    // Goals equal to the present ones drop out. With 10,000 steps now and 9,500 chosen, only steps
    // are sent; if all goals are kept, the list is empty.
    const changed = getFilteredGoals(goals, currentGoals);
    // An empty list still has to acknowledge the baseline, because fetchGoalQuestion asks again
    // until that is done.
    const isSaved = changed.length
      ? await save.updateGoals({goals: changed, baselineId: id})
      : await save.acknowledgeBaseline(id);
    if (isSaved) end();
  };
  // Runs from the alert, when cancel has already hidden the sheet. Unlike submit, it ends the
  // sheet whether or not the request succeeded.
  const skip = async () => {
    // In a review the goals stand already, so acknowledging is enough. In the first round there
    // are none yet, so each eligible metric gets its default, and MVPA its first option for
    // whoever isn't known to be fit.
    if (currentGoals) await save.acknowledgeBaseline(id);
    else await save.setGoals(getFirstGoals(eligibleGoals, isUserGAQFit, 'defaultGoal'));
    // The next return to home asks again, should that have failed.
    end();
  };
  // Reopening leaves modalType alone, so the sheet comes back at the step where it was cancelled.
  const askToSkip = useSkipAlert({isReview: !!currentGoals, screenName, skip, reopen: show});
  // Hides the sheet before the alert asks. That doesn't hand over to the queue yet, since
  // useSheetEnd also waits for end.
  const cancel = () => {
    logClicked(['ActivityGoal', popupName(modalType), 'Popup-CancelButton']);
    hide();
    askToSkip();
  };

  const help = () => navigate(Navigation.MyPersonalGoalsScreen);
  const setup = {
    ...question,
    // The card sheet expects a callback that returns nothing, so the promise is dropped here;
    // submit itself deals with the result.
    onSubmit: (goals: MetricGoal[]) => void submit(goals),
    onHelp: help,
    screenName,
  };
  // Holds an MVPA goal even for whoever is unfit. The first round saves it although no card shows
  // it; the update round filters it out below, so that an MVPA goal that already stands isn't
  // replaced unseen.
  const recommended = getFirstGoals(eligibleGoals, isUserGAQFit, 'recommended');
  return (
    <BottomModal
      show={isShown}
      showCancelButton
      hasOwnScrolling
      newContentHeight={-1}
      onCancel={cancel}
      onHideComplete={onHidden}
      appAnalyticsId={screenName}
    >
      {modalType === ModalType.READY_TO_GET_STARTED ? (
        <ReadyToGetStartedModal
          question={question}
          onNext={() => setModalType(ModalType.SET_GOALS)}
          onWhy={() => navigate(Navigation.WhySetMyGoalsScreen)}
          screenName={screenName}
        />
      ) : null}
      {modalType === ModalType.SET_GOALS ? (
        <ActivityGoalSetupModal
          {...setup}
          title={t('ActivityChallenge-Set-Goal-Modal-Title')}
          description={
            hasBaselineFor(eligibleGoals, baselines)
              ? t('ActivityChallenge-Goal-Option-Header-Desc')
              : t('ActivityChallenge-Set-Goal-Modal-Zero-Baseline-Desc')
          }
          selectedGoals={recommended}
        />
      ) : null}
      {modalType === ModalType.BASELINE_PROGRESS ? (
        <BaselineProgressModal
          question={question}
          currentGoals={currentGoals ?? {}}
          onNext={() => setModalType(ModalType.UPDATE_GOALS)}
        />
      ) : null}
      {modalType === ModalType.UPDATE_GOALS ? (
        <ActivityGoalSetupModal
          {...setup}
          title={t('ActivityChallenge-Goal-Option-Header-Title-Update')}
          description={t('ActivityChallenge-Goal-Option-Header-Desc')}
          selectedGoals={recommended.filter(({metric}) => isUserGAQFit || metric !== 'MVPA')}
          canKeepGoals
        />
      ) : null}
    </BottomModal>
  );
}

/** The queue goes on when the sheet is out of sight. */
function useSheetEnd(nextModal: () => void) {
  // Three states, because a sheet can be hidden without being finished (while the alert asks) and
  // finished while it is still sliding away.
  const [isShown, setIsShown] = useState(true);
  const [isHidden, setIsHidden] = useState(false);
  const [hasEnded, setHasEnded] = useState(false);
  // Either may come first: after a save the end precedes the hiding, after a cancelled sheet the
  // hiding usually precedes the end. The effect hands over once both are true.
  const isOver = hasEnded && isHidden;
  const handOver = useEffectEvent(nextModal);
  useEffect(() => {
    if (isOver) handOver();
  }, [isOver]);
  const hide = () => setIsShown(false);
  return {
    isShown,
    hide,
    // Must also reset isHidden. If it stayed true from the cancelled round, a later end would hand
    // over while the sheet is still on screen.
    show: () => {
      setIsShown(true);
      setIsHidden(false);
    },
    // Hiding an already hidden sheet changes nothing, so skip can call this too.
    end: () => {
      hide();
      setHasEnded(true);
    },
    onHidden: () => setIsHidden(true),
  };
}

const logClicked = (parts: string[]) =>
  logAnalyticsEvent({name: AnalyticsEvents.Clicked, params: {eventName: joinWithDelimiter(parts)}});

interface SkipAlert {
  /** Of goals that stand already. */
  isReview: boolean;
  screenName: string;
  skip: () => Promise<void>;
  reopen: () => void;
}

/**
 * Returns the function that opens the alert. It can't be dismissed without choosing a button: the
 * sheet is hidden by then, and with neither skip nor reopen called the queue would stand still.
 */
function useSkipAlert({isReview, screenName, skip, reopen}: SkipAlert) {
  const {t} = useTranslation(ACTIVITY_CHALLENGE_DASHBOARD);
  return () =>
    Alert.alert(
      t('ActivityChallenge-Goals-Modal-Cancel-Prompt-Title'),
      isReview ? t('BaselineProgress-Pop-Up-Desc') : t('ActivityChallenge-Goals-Modal-Cancel-Prompt-Desc'),
      [
        {
          text: t('ActivityChallenge-Goals-Modal-Cancel-Prompt-Skip-For-Now'),
          // The event name is the same in both rounds, though in a review skipping sets no
          // defaults.
          onPress() {
            logClicked([screenName, 'SetDefaultGoals']);
            void skip();
          },
        },
        {
          text: isReview
            ? t('BaselineProgress-Pop-Up-Update-Goals')
            : t('ActivityChallenge-Goals-Modal-Cancel-Prompt-Set-Goals'),
          onPress() {
            logClicked([screenName, isReview ? 'ReopenBaselineProgressModal' : 'ReopenSetGoalsModal']);
            reopen();
          },
        },
      ],
      {cancelable: false},
    );
}
