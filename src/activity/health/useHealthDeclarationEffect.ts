// The declaration being edited on a screen: what holds now, what has been chosen, and sending it.
import {useState} from 'react';
import {useAppStateSetters} from '../../core/appState';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import {useNewest} from '../../core/useNewest';
import {useScreenNavigation, useScreenParams} from '../../core/screenProps';
import {isUnsuitableWhenUnfit, myScheduleApi} from '../../api/myScheduleApi';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userService} from '../../api/userService';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';
import {BannerNotification} from '../../ui/overlays/banners';
import {declareHealth} from './acceptedDeclaration';
import {answerOf, HealthDeclaration, type HealthAnswer, type HealthStatus} from './healthDeclaration';
import {healthStatusCardOf} from './healthStatusCard';

export interface HealthDeclarationParams extends Partial<HealthStatus> {
  /** A booked activity of the user is in progress: nothing can be declared meanwhile. */
  activeSession?: {hasActiveSessionAttendance?: boolean} | null;
  /** Hears what has been declared, once the screen has closed. */
  updateCallback?: (status: string) => void;
}

declare module '../../core/screenProps' {
  interface RouteParams {
    HealthDeclaration: HealthDeclarationParams;
  }
}

export function useHealthDeclarationEffect(goBackOnSuccess = false, reviewBookedSessions = false) {
  const {t} = useTranslation(COMMON);
  const navigation = useScreenNavigation();
  const params = useScreenParams<'HealthDeclaration'>();
  const {setIsUserGAQFit} = useAppStateSetters();
  const [fetched, fetch] = useGetApiEffect(userService.fetchUserHealthStatus, undefined, {
    autoFetch: !params.validityText,
  });
  // There is one declaration a day.
  useNewDayEffect(fetch.refresh);
  const [schedule] = useGetApiEffect(myScheduleApi.fetchMyScheduleData);
  const current: Partial<HealthStatus> = fetched ?? params;

  // What has been chosen stays chosen, however late the present status arrives.
  const [chosen, setChosen] = useState<HealthAnswer>();
  const healthDeclaration = chosen ?? answerOf(current.status);
  // A button acts a moment after its press: by then the answer pressed before it counts.
  const newest = useNewest(healthDeclaration);
  const [numberOfBookedSessionsToBeReviewed, setNumberToReview] = useState(0);

  const countSessionsToReview = async (answer: string): Promise<number> => {
    if (!reviewBookedSessions || answer !== HealthDeclaration.unfit) return 0;
    // The list may have changed, or never come, since the screen opened.
    const newest = await myScheduleApi.fetchMyScheduleData().catch(() => ({data: schedule}));
    return (newest.data?.upcoming ?? []).filter(isUnsuitableWhenUnfit).length;
  };

  const [declare] = usePostApiEffect(
    async (answer: HealthAnswer) => {
      const {data} = await declareHealth(answer, setIsUserGAQFit);
      return {data: {...data, toReview: await countSessionsToReview(data.status)}};
    },
    {
      showsLoader: true,
      didReceiveDataHandler({status, isAsChosen, toReview}) {
        // The page then shows the earlier answer, and that there is one a day.
        if (!isAsChosen) setChosen(undefined);
        if (toReview > 0) setNumberToReview(toReview);
        // Whoever comes back from the sheet finds what holds now.
        if (toReview > 0 || !isAsChosen) return fetch.refresh();
        if (!goBackOnSuccess) return;
        navigation.goBack();
        params.updateCallback?.(status);
        BannerNotification.success(t('Global-BannerSuccess-HealthStatusUpdated'));
      },
      didReceiveErrorHandler: () => BottomModalBox.hideModal(),
    },
  );

  return [
    {
      fetch,
      hasDeclaredToday: current.hasDeclaredToday ?? false,
      healthDeclaration,
      card: healthStatusCardOf(current, !!params.activeSession?.hasActiveSessionAttendance),
      activeSession: params.activeSession,
      numberOfBookedSessionsToBeReviewed,
      showHealthStatusUpdatedModal: numberOfBookedSessionsToBeReviewed > 0,
    },
    {
      setHealthDeclaration: setChosen,
      declareHealthStatus: () => {
        if (newest.current) void declare(newest.current);
      },
    },
  ] as const;
}
