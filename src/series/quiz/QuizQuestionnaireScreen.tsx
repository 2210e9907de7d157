import React, {useRef} from 'react';
import {AnalyticsEvents, logAnalyticsEvent} from '../../core/analytics';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {sha256Hex} from '../../core/signing';
import {useGoOnEffect} from '../../core/useGoOnEffect';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {SERIES_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {FetchHandlerScreen} from '../../ui/states/FetchHandlerScreen';
import {ColorType, defaultColor} from '../../ui/theme/theme';
import {SurveyjsView} from '../../ui/web/SurveyjsView';
import {useSaveTaskResponse} from '../useSaveTaskResponse';
import {TaskType} from '../vocabulary';
import {quizApi, type QuizAnswers} from './quizApi';
import {evaluate, type QuizQuestionResult} from './quizMarking';

declare module '../../core/screenProps' {
  interface RouteParams {
    QuizQuestionnaireScreen: {quizId: string; taskId: string};
  }
}

/** The quiz of the day. Every submission is marked and saved: the back end says whether it is right. */
export function QuizQuestionnaireScreen({navigation, route}: ScreenProps<'QuizQuestionnaireScreen'>) {
  const {quizId = '', taskId = ''} = route.params ?? {};
  const {t} = useTranslation(SERIES_MANAGEMENT);
  const [quiz, fetch] = useGetApiEffect(quizApi.getQuiz, quizId);
  // Whoever tries again begins anew. Whoever has only read a message goes on with the answers given so far.
  const isSaved = useRef(false);
  useRefocusEffect(() => {
    if (isSaved.current || !quiz) fetch.retry();
    isSaved.current = false;
  });

  const goOn = useGoOnEffect();
  const marking = useRef<QuizQuestionResult[]>([]);
  const save = useSaveTaskResponse(({zestCoins, taskCompletionStatus, userGoCAwardId}) => {
    logAnalyticsEvent({
      name: AnalyticsEvents.Clicked,
      params: {eventName: 'Quiz-Details-SubmitButton', taskId: sha256Hex(taskId)},
    });
    isSaved.current = true;
    const result = marking.current;
    goOn(() =>
      navigation.navigate(Navigation.QuizResultScreen, {
        rewards: zestCoins,
        status: taskCompletionStatus,
        gocAward: userGoCAwardId,
        result,
      }),
    );
  });
  const submit = (answers: QuizAnswers) => {
    marking.current = quiz ? evaluate(quiz.definition, answers) : [];
    const response = {sourceTaskUserResponse: answers, sourceTaskId: quizId, taskType: TaskType.QUIZ};
    void save({taskId, response});
  };

  return (
    <Page
      title={t('QuizQuestionnaire-Heading')}
      screenName="QuizQuestionnaireScreen"
      route={route}
      backgroundColor={defaultColor(ColorType.Secondary, 0)}
      hasOwnScrolling
    >
      {FetchHandlerScreen({fetch}) ??
        (quiz ? <SurveyjsView definition={quiz.definition} isQuiz onAnswers={submit} /> : null)}
    </Page>
  );
}
