import {needData} from '../../api/answers';
import {AuthorizedHttpClient} from '../../api/httpClient';
import {navigateToWhitelistedScreenPath} from '../../api/links';
import {NotificationLink} from '../../core/linkMessages';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {showNotificationIfError} from '../calendarSync';

/** Opens the survey about what the user likes; recommendations follow it. */
export const navigateToDefaultSurvey = (): Promise<void> =>
  whileLoading(() =>
    showNotificationIfError(async () => {
      const {data} = await new AuthorizedHttpClient().get<{id: string}>('/surveys/default').then(needData);
      navigateToWhitelistedScreenPath(NotificationLink.Survey, {id: data.id});
    }),
  );
