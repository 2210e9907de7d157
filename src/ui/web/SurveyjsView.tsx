import React, {useState} from 'react';
import {useAppState} from '../../core/appState';
import {ExternalConfigs, type ExternalConfigValues} from '../../core/externalConfigs';
import {FullScreenWithCenterContent} from '../states/FetchHandlerScreen';
import {ErrorType, ErrorView} from '../states/ErrorView';
import {getSurveyjsHostHTML, handInSurvey, SURVEYJS_IS_MISSING} from './surveyjsPage';
import {WebBrowser} from './WebBrowser';

interface SurveyjsViewProps {
  /** A survey of SurveyJS, as the back end sends it. */
  definition: object;
  /** Given before: the survey opens with them filled in. */
  answers?: Record<string, unknown>;
  /** Stays open once it has been completed, and can be completed again. */
  isQuiz?: boolean;
  /** By the questions' names; what wasn't answered is missing. */
  onAnswers: (answers: Record<string, unknown>) => void;
}

/** Asks the user what the survey asks. */
export function SurveyjsView({definition, answers, isQuiz, onAnswers}: SurveyjsViewProps) {
  const configs: ExternalConfigValues = {...ExternalConfigs, ...useAppState('externalConfigs')};
  const [isMissing, setIsMissing] = useState(false);
  if (isMissing) {
    return (
      <FullScreenWithCenterContent>
        <ErrorView error={ErrorType.NETWORK} retry={() => setIsMissing(false)} screenName="SurveyjsView" />
      </FullScreenWithCenterContent>
    );
  }
  const links = {
    jqueryLink: configs.TAVR_APP_JQUERY_LINK ?? '',
    cssLink: configs.TAVR_APP_SURVEYJS_CSS_LINK ?? '',
    surveyScriptLink: configs.TAVR_APP_SURVEYJS_JAVASCRIPT_LINK ?? '',
    widgetsScriptLink: configs.TAVR_APP_SURVEYJS_CUSTOM_WIDGETS_LINK,
  };
  return (
    <WebBrowser
      startUrl={getSurveyjsHostHTML(links, isQuiz)}
      isHTML
      disableToolbar
      injectedJavascript={handInSurvey(definition, answers)}
      onMessageReceived={(message: unknown) =>
        message === SURVEYJS_IS_MISSING ? setIsMissing(true) : onAnswers(message as Record<string, unknown>)
      }
    />
  );
}
