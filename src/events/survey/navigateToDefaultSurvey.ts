import {navigateToWhitelistedScreenPath} from '../../api/links';
import {NotificationLink} from '../../core/linkMessages';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {showNotificationIfError} from '../calendarSync';
import {surveysApi} from './surveysApi';

/** Opens the survey about what the user likes; recommendations follow it. */
export const navigateToDefaultSurvey = (): Promise<void> =>
  whileLoading(() =>
    showNotificationIfError(async () => {
      const {data} = await surveysApi.fetchDefaultSurveyId();
      navigateToWhitelistedScreenPath(NotificationLink.Survey, {id: data.id});
    }),
  );
