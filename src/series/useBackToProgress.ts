/*
 * Builds a callback that opens the series dashboard on its progress tab, from the series held in
 * the context.
 */
import {Navigation} from '../core/routeNames';
import {useScreenNavigation} from '../core/screenProps';
import {RegistrationStatus} from '../challenges/programmes/vocabulary';
import {useSeriesContext} from './SeriesContext';
import {SeriesPageTabTypes} from './vocabulary';

/** Gives the way from a quiz or workout back to "My Progress" of its series. */
export function useBackToProgress(): () => void {
  const navigation = useScreenNavigation();
  const {seriesDetails} = useSeriesContext();
  return () => {
    // Without a loaded series there is no id to open, so the way leads to the bottom tabs instead.
    if (!seriesDetails) return navigation.navigate(Navigation.BottomTab);
    navigation.navigate(Navigation.SeriesDashboardScreen, {
      id: seriesDetails.seriesId,
      seriesName: seriesDetails.seriesName,
      defaultSelectedTab: SeriesPageTabTypes.Progress,
      registrationStatus: RegistrationStatus.ACTIVE,
      hasRegistered: true,
    });
  };
}
