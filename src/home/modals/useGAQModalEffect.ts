// Asks at home for a new health declaration when the present one doesn't hold, or not much longer. "Skip
// for now" silences it for the rest of the day.
import {useEffect, useEffectEvent, useState} from 'react';
import {AnalyticsEvents, logAnalyticsEvent} from '../../core/analytics';
import {useAppStateSetters} from '../../core/appState';
import {phoneToday} from '../../core/dates';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {AsyncStorageUtils, remember, StorageKeys} from '../../core/storage';
import {useNewest} from '../../core/useNewest';
import {declareHealth, noteAcceptedDeclaration} from '../../activity/health/acceptedDeclaration';
import {answerOf, HealthDeclaration, type HealthAnswer} from '../../activity/health/healthDeclaration';
import {Validity} from '../../activity/ValidityEllipse';
import {logoutAndRedirect} from '../../api/logout';
import {fetchNow} from '../../api/serverTimeApi';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userService} from '../../api/userService';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';

export enum GAQModalType {
  GAQ_MODAL = 'GAQ_MODAL',
  INFORMATION_MODAL = 'INFORMATION_MODAL',
  NONE = 'NONE',
}

/** By the phone's own calendar, in which the user said "for now". */
async function wasSkippedToday(): Promise<boolean> {
  const seconds = await AsyncStorageUtils.getObject<number>(StorageKeys.GAQ_POP_UP_LAST_SHOWN_TIMESTAMP);
  const skippedAt = (Number(seconds) || 0) * 1000;
  return phoneToday(skippedAt) === phoneToday(await fetchNow());
}

export function useGAQModalEffect(nextModal: () => void) {
  const {navigate} = useScreenNavigation();
  const {setIsUserGAQFit} = useAppStateSetters();
  const [healthDeclaration, setHealthDeclaration] = useState<HealthAnswer | HealthDeclaration.default>(
    HealthDeclaration.default,
  );
  // A button acts a moment after its press: by then the answer pressed before it counts.
  const newest = useNewest(healthDeclaration);
  const [modalType, setModalType] = useState(GAQModalType.GAQ_MODAL);
  const [isGaqPopup, setIsDue] = useState(false);
  const [validity, setValidity] = useState<string>(Validity.none);
  const leave = useLeaveAlert({validity, nextModal, goOn: () => setModalType(GAQModalType.GAQ_MODAL)});

  const check = useEffectEvent(async () => {
    try {
      const {data} = await userService.fetchUserHealthStatus();
      // Nothing can be said of a declaration that didn't come.
      if (!data?.validity) return nextModal();
      setValidity(data.validity);
      // It may have been made on another phone, or its reply got lost here.
      if (data.hasDeclaredToday) noteAcceptedDeclaration(data.status, setIsUserGAQFit);
      else setIsUserGAQFit(data.status !== HealthDeclaration.unfit);
      if (data.validity === Validity.valid || (await wasSkippedToday())) nextModal();
      else setIsDue(true);
    } catch {
      nextModal();
    }
  });
  useEffect(() => void check(), []);

  const [declare] = usePostApiEffect(
    async (answer: HealthAnswer) => {
      const result = await declareHealth(answer, setIsUserGAQFit);
      logAnalyticsEvent({name: AnalyticsEvents.GAQDeclared, params: {}});
      return result;
    },
    {
      showsLoader: true,
      didReceiveDataHandler({status, isAsChosen}) {
        // Its page shows the answer that stands, and that there is one a day.
        if (!isAsChosen) return navigate(Navigation.HealthDeclaration);
        setHealthDeclaration(answerOf(status));
        setModalType(GAQModalType.INFORMATION_MODAL);
      },
    },
  );

  return [
    {healthDeclaration, isGaqPopup, modalType},
    {
      setHealthDeclaration,
      setModalType,
      declareHealthStatus: () => {
        if (newest.current) void declare(newest.current);
      },
      handleCancel() {
        setModalType(GAQModalType.NONE);
        logAnalyticsEvent({name: AnalyticsEvents.GAQCancelled, params: {}});
        leave();
      },
    },
  ] as const;
}

interface LeaveAlert {
  validity: string;
  nextModal: () => void;
  /** Back to the questionnaire, with the answer chosen before. */
  goOn: () => void;
}

/** Closing the questionnaire: skip it for today or, where a declaration is a must, log out. */
function useLeaveAlert({validity, nextModal, goOn}: LeaveAlert) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  const isMandatory = useFeatureFlag(featureToggleNames.gaqMandatoryToggle);

  const skip = async () => {
    logAnalyticsEvent({name: AnalyticsEvents.GAQSkipped, params: {}});
    const now = await fetchNow();
    await remember(StorageKeys.GAQ_POP_UP_LAST_SHOWN_TIMESTAMP, Math.floor(now / 1000));
    nextModal();
  };
  const logOut = async () => {
    logAnalyticsEvent({name: AnalyticsEvents.GAQLoggedOut, params: {}});
    await logoutAndRedirect(navigate, Navigation.Login);
  };

  return () => {
    const mustDeclare = isMandatory && validity !== Validity.expiring;
    Alert.alert(
      t('GAQ_Pop_Up_Title'),
      t(mustDeclare ? 'GAQ_Pop_Up_Logout_Desc' : 'GAQ_Pop_Up_Skip_Desc'),
      [
        mustDeclare
          ? {text: t('GAQ_Pop_Up_Logout'), onPress: () => void logOut()}
          : {text: t('GAQ_Pop_Up_Skip_Now'), onPress: () => void skip()},
        {text: t('GAQ_Pop_Up_Continue'), onPress: goOn},
      ],
      {cancelable: false},
    );
  };
}
