import {useState} from 'react';
import {NetworkError} from '../../api/errors';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {AnalyticsEvents, logAnalyticsEvent} from '../../core/analytics';
import {BIG_DATE, convertToDateString} from '../../core/dates';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {useGoOnEffect} from '../../core/useGoOnEffect';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {saveMeal} from '../diary/dayRecords';
import type {MealBand, MealLogEntry} from '../foodApi';
import {useMealLog} from '../MealLogContext';
import {resetMealLogItems} from '../mealLogState';
import {useIsHere} from '../useIsHere';

const DATE_IN_PAST = 'INVALID_DATE_IN_PAST';

interface SaveMeal {
  band: MealBand;
  /** As the user is told. */
  mealName: string;
  date: string;
  entries: () => MealLogEntry[];
  isEdited: boolean;
}

/** Saves the plate in one go. Nobody can leave it or turn to another meal meanwhile. */
export function useSaveMealEffect({band, mealName, date, entries, isEdited}: SaveMeal) {
  const {t} = useTranslation(MEAL_LOG);
  const navigation = useScreenNavigation();
  const {dispatch} = useMealLog();
  const isHere = useIsHere();
  /** Of the meal that could not be sent. A refused one would be refused again, so it is shown for a change. */
  const [failed, setFailed] = useState<{band: MealBand; isNetworkAvailable: boolean}>();

  const goOn = useGoOnEffect();
  const [send] = usePostApiEffect(saveMeal, {
    showsLoader: true,
    willSendRequestHandler: () => setFailed(undefined),
    didReceiveDataHandler() {
      // A link may have led elsewhere, even to another meal.
      if (isHere.current) {
        dispatch(resetMealLogItems());
        goOn(() => navigation.navigate(Navigation.MealLog, {refresh: true}));
      }
      BannerNotification.success(
        t(isEdited ? 'MealLog-BannerSuccess-EditedItems' : 'MealLog-BannerSuccess-LoggedItems', {
          timeband: mealName,
        }),
      );
      logAnalyticsEvent({name: AnalyticsEvents.MealLog, params: {mealBandName: band.name}});
    },
    // The page tells it, in place of the banner.
    didReceiveNetworkErrorHandler: () => undefined,
    didReceiveInternalErrorHandler: error =>
      setFailed({band, isNetworkAvailable: !(error instanceof NetworkError)}),
    didReceiveBusinessErrorHandler({invalidParams = []}) {
      const isTooLate = invalidParams.some(({reason}) => reason === DATE_IN_PAST);
      BannerNotification.genericError(
        isTooLate
          ? t('MealLog-Invalid-Date-In-Past', {formattedDate: convertToDateString(date, BIG_DATE)})
          : undefined,
      );
    },
  });

  const save = () => void send({date, band, entries: entries()});
  return {
    save,
    failure: failed?.band === band ? {...failed, retry: save} : undefined,
  };
}
