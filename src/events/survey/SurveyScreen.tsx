/*
 * Shows a survey as a web form, sends the answers and tells how that ended. The fetched detail and
 * the local `state` together give `shown`, which picks the content. Handing in the form keeps the
 * answers, shows a loader and sends them; the handlers can then move on to a closing message or to
 * an error, from which the user returns to the filled form. The header's back button and the
 * hardware one share `leave`, which warns before answers are lost.
 */
import React, {useCallback, useState} from 'react';
import {Image, type ImageSourcePropType} from 'react-native';
import {SurveyErrorCodes} from '../../api/errorCodes';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {AnalyticsEvents, logAnalyticsEvent} from '../../core/analytics';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {sha256Hex} from '../../core/signing';
import {SURVEY_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {BannerNotification} from '../../ui/overlays/banners';
import {useHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {FullScreen} from '../../ui/page/FullScreen';
import {Page} from '../../ui/page/Page';
import {ErrorType, ErrorView} from '../../ui/states/ErrorView';
import {EmptyView} from '../../ui/states/EmptyView';
import {FetchHandlerScreen, FullScreenWithCenterContent} from '../../ui/states/FetchHandlerScreen';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {SurveyjsView} from '../../ui/web/SurveyjsView';
import {answerSurvey, surveysApi, type SurveyAnswers} from './surveysApi';

declare module '../../core/screenProps' {
  interface RouteParams {
    /** Links set it, so anything can be missing. */
    Survey: {id?: string};
  }
}

/**
 * `LOADING` stands for sending the answers, not for fetching the survey: while there is no detail,
 * the fetch handler's screen is shown whatever the state.
 */
enum SurveyScreenState {
  LOADING,
  NOT_ATTEMPTED,
  FILLED,
  ERROR,
  BUSINESS_ERROR,
  RESPONDED,
  NOT_LIVE,
}
const {LOADING, NOT_ATTEMPTED, FILLED, ERROR, BUSINESS_ERROR, RESPONDED, NOT_LIVE} = SurveyScreenState;

const goHome = () => NavigationService.reset(Navigation.BottomTab);

/** Another survey begins afresh. */
export const SurveyScreen = (props: ScreenProps<'Survey'>) => (
  <Survey key={props.route.params?.id} {...props} />
);

function Survey({route}: ScreenProps<'Survey'>) {
  const {t} = useTranslation(SURVEY_MANAGEMENT);
  const id = route.params?.id ?? '';
  const [detail, fetch] = useGetApiEffect(surveysApi.fetchSurveyDefinition, id);
  /** Kept until the back end has them: whoever has filled in a survey doesn't do it again. */
  const [answers, setAnswers] = useState<SurveyAnswers>();
  // Also the state before the survey has arrived; `shown` refines it once there is a detail.
  const [state, setState] = useState(NOT_ATTEMPTED);
  const [send] = usePostApiEffect(answerSurvey, {
    didReceiveDataHandler({hadAnswered}) {
      // `hadAnswered` means that earlier answers stand, so the user hears that the survey was
      // completed before and isn't thanked for these.
      setState(hadAnswered ? RESPONDED : FILLED);
      // Analytics gets a hash of the survey's id, not the id itself, and the event is logged in
      // both cases.
      logAnalyticsEvent({name: AnalyticsEvents.SurveyResponded, params: {surveyId: sha256Hex(id)}});
    },
    didReceiveErrorHandler: () => setState(ERROR),
    didReceiveBusinessErrorHandler({code, message}) {
      if (code === SurveyErrorCodes.SURVEY_NOT_LIVE) setState(NOT_LIVE);
      if (code === SurveyErrorCodes.RESPONSE_CONTAINS_INVALID_CHARACTERS) setState(BUSINESS_ERROR);
      if (code === SurveyErrorCodes.RESPONSE_MAXIMUM_LENGTH_EXCEEDED)
        BannerNotification.genericError(message);
    },
  });

  // Until the user hands something in, the detail decides: a survey answered earlier shows
  // `RESPONDED` at once, without the form. Afterwards the local state wins, and a retry, which
  // resets it, consults the detail again.
  const shown = state === NOT_ATTEMPTED && detail ? stateOf(detail) : state;
  // The form and both errors hold answers that the back end hasn't taken, so leaving them asks
  // first. While sending, after an ending or without a detail, leaving goes home at once.
  const losesAnswers = !!detail && [NOT_ATTEMPTED, ERROR, BUSINESS_ERROR].includes(shown);
  const leave = useCallback(() => {
    if (!losesAnswers) goHome();
    else
      Alert.alert(
        t('Global-CTA-Important'),
        t('Survey-Alert-Message'),
        [
          {text: t('Global-CTA-Exit'), onPress: goHome},
          {text: t('Global-Alert-Continue'), style: 'cancel'},
        ],
        {cancelable: false},
      );
    // In React Native, a back press handler that returns true stops the default action. Without
    // it, the screen could close behind the warning.
    return true;
  }, [losesAnswers, t]);
  useHardwareBackPressEffect(leave);
  // Only the state changes; `answers` stays, so the form opens again with what the user had filled
  // in.
  const goOn = () => setState(NOT_ATTEMPTED);

  const content = () => {
    // Covers both waiting for the survey and failing to get it. Below this line `detail` is
    // present.
    if (!detail) return <FetchHandlerScreen fetch={fetch} />;
    switch (shown) {
      case LOADING:
        return (
          <FullScreenWithCenterContent>
            <InlineLoader />
          </FullScreenWithCenterContent>
        );
      case NOT_ATTEMPTED:
        return (
          <SurveyjsView
            definition={detail.survey.definition}
            answers={answers}
            onAnswers={given => {
              // Kept before sending, because `LOADING` replaces the form with the loader and so
              // unmounts it. After a failure, a new form is filled from this state.
              setAnswers(given);
              setState(LOADING);
              // Sends `given` and not `answers`, which still has its old value until the next
              // render.
              void send({id, answers: given});
            }}
          />
        );
      case ERROR:
        return (
          <FullScreenWithCenterContent>
            <ErrorView error={ErrorType.GENERIC} retry={goOn} screenName="SurveyScreen" />
          </FullScreenWithCenterContent>
        );
      // Offers the same way back as `ERROR`, but says that characters in the answers weren't
      // accepted, since sending them unchanged would be refused again.
      case BUSINESS_ERROR:
        return (
          <FullScreenWithCenterContent>
            <EmptyView
              icon={<Image source={AppAssets.images.icons.techError} accessibilityIgnoresInvertColors />}
              title={t('Global-Label-SthWentWrong')}
              description={t('Survey-InvalidChars-Error')}
              actionText={t('Global-CTA-PleaseTryAgain')}
              action={goOn}
              screenName="SurveyScreen"
            />
          </FullScreenWithCenterContent>
        );
      case FILLED:
        return (
          <MessageScreen
            header={t('Global-CTA-ThankYou')}
            description={t('Survey-Filled-Desc')}
            iconSource={AppAssets.images.survey.successFilled}
          />
        );
      case RESPONDED:
        return (
          <MessageScreen
            header={t('Survey-Complete-Header')}
            description={t('Survey-Complete-Desc')}
            iconSource={AppAssets.images.survey.completed}
          />
        );
      case NOT_LIVE:
        return (
          <MessageScreen
            header={t('Survey-NotLive-Header')}
            description={t('Survey-NotLive-Desc')}
            iconSource={AppAssets.images.survey.notLive}
          />
        );
    }
  };
  return (
    <Page
      title={t('Survey-AppHeader')}
      screenName="SurveyScreen"
      route={route}
      hasOwnScrolling
      hideShadow={!detail || [LOADING, NOT_ATTEMPTED].includes(shown)}
      onBack={leave}
    >
      {content()}
    </Page>
  );
}

/**
 * An earlier response is checked first, so a user who has answered a survey that has since closed
 * reads that it is completed, not that it isn't live. Any status other than exactly "Live" counts
 * as not live.
 */
function stateOf({survey, alreadyResponded}: {survey: {status: string}; alreadyResponded?: boolean}) {
  if (alreadyResponded) return RESPONDED;
  return survey.status === 'Live' ? NOT_ATTEMPTED : NOT_LIVE;
}

interface MessageScreenProps {
  header: string;
  description: string;
  iconSource: ImageSourcePropType;
}

/** How the visit to a survey ends. */
function MessageScreen({header, description, iconSource}: MessageScreenProps) {
  const {t} = useTranslation(SURVEY_MANAGEMENT);
  return (
    <FullScreen
      headerText={header}
      subheaderText={description}
      icon={<Image source={iconSource} accessibilityIgnoresInvertColors />}
      buttonText={t('Global-CTA-GoToHome')}
      onPress={goHome}
      screenName="MessageScreen"
    />
  );
}
