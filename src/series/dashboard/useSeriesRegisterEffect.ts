/*
 * Registers the user for a series and moves on to the screen that fits its state. The caller gets
 * a function that sends the request and a loading flag; the navigation happens in the handler,
 * once the answer has come. Both ways out replace the current screen, so going back doesn't return
 * to the offer to join.
 */
import {BIG_DATE, convertToZoneSG} from '../../core/dates';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {SERIES_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {ProgrammeState, RegistrationStatus} from '../../challenges/programmes/vocabulary';
import {seriesApi, type SeriesDetailsData} from '../seriesApi';

/** A series that has not begun, once the user has joined it: tells when it will. */
export const preProgressParams = (name: string, startDate: string) => ({
  name,
  startDate: convertToZoneSG(startDate).format(BIG_DATE),
  type: 'SERIES',
});

export function useSeriesRegisterEffect(seriesId: string, details: SeriesDetailsData | null) {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  const navigation = useScreenNavigation();
  const [send, {isLoading}] = usePostApiEffect(seriesApi.register, {
    showsLoader: true,
    didReceiveDataHandler() {
      BannerNotification.success(t('Series-Joined-BannerSuccess'));
      // Without details the state is unknown, and the user goes on to the dashboard below, with no
      // series name.
      if (details?.seriesState === ProgrammeState.NOT_STARTED) {
        const params = preProgressParams(details.name, details.seriesStartDate);
        return navigation.replace(Navigation.ProgrammePreProgress, params);
      }
      // The params already carry the new registration, so the dashboard can start from it.
      navigation.replace(Navigation.SeriesDashboardScreen, {
        id: seriesId,
        seriesName: details?.name,
        registrationStatus: RegistrationStatus.ACTIVE,
        hasRegistered: true,
      });
    },
  });
  return {register: () => send(seriesId), isLoading};
}
