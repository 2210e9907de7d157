/*
 * Gets the user's position for the place filter in two steps. The effect asks for it quietly when
 * the page opens; the function from `useOwnPlace` asks when the user wants it, behind a loader,
 * and leads to an explaining page if permission or access is missing.
 */
import {useEffect} from 'react';
import {AppAssets} from '../../../assets/AppAssets';
import {Navigation} from '../../../core/routeNames';
import {useScreenNavigation} from '../../../core/screenProps';
import {EVENT_MANAGEMENT} from '../../../i18n/namespaces';
import {useTranslation} from '../../../i18n/useTranslation';
import type {Position} from '../../../native/geolocation';
import {whileLoading} from '../../../ui/overlays/FullScreenLoader';
import {isiOS} from '../../../ui/theme/deviceMetrics';
import {LocationNotAccessibleError, LocationNotGrantedError, locationService} from '../../locationService';

/**
 * One minute. Both requests pass the same limit, so they agree on how old a position may be.
 */
export const MAX_AGE_MS = 60_000;

/** What the phone knows once the page is open is at hand when the user asks for it. */
export const useRecentPositionEffect = (maxAgeMs?: number): void =>
  useEffect(() => {
    // Failure is ignored because the user hasn't asked for anything yet; the later request reports
    // it. Without the catch it would be an unhandled rejection.
    locationService.fetchUserLocation(false, isiOS(), maxAgeMs).catch(() => {});
  }, [maxAgeMs]);

/** Finds out where the user is, or leads to the page that tells what is missing. */
export function useOwnPlace(): () => Promise<Position | undefined> {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const navigation = useScreenNavigation();

  // Both cases share the heading and the way back to the filters; only the screen type and the
  // subheading differ.
  const tellWhatIsMissing = (isGranted: boolean) =>
    navigation.navigate('CameraUnauthorized', {
      screenType: isGranted ? 'geoLocationNotAccessible' : 'geoLocationNotGranted',
      heading: t('Global-Unauthorized-Heading-LocationNotGranted'),
      subHeading: t(
        isGranted
          ? 'Unauthorized-Subheading-LocationNotAccessible'
          : 'Unauthorized-Subheading-LocationNotGranted',
      ),
      navigationRoute: Navigation.EventsFilter,
      navigationLabel: t('Unauthorized-Button-BackToFilterEvents'),
      icon: AppAssets.images.icons.gps,
    });

  return () =>
    whileLoading(async () => {
      try {
        // The `await` is needed: returning the bare promise would leave the `try` before it fails,
        // and the catch would never see the error.
        return await locationService.fetchUserLocation(true, isiOS(), MAX_AGE_MS);
      } catch (error) {
        // Only these two kinds of error open the page. Any other ends in undefined without a
        // message, which the caller treats as no place.
        if (error instanceof LocationNotGrantedError) tellWhatIsMissing(false);
        if (error instanceof LocationNotAccessibleError) tellWhatIsMissing(true);
        return undefined;
      }
    });
}
