import {translate} from '../../i18n/i18n';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import type {TextKey} from '../../i18n/textKeys';

/** Why a fitness app could not be connected, in texts that are ready to show. */
export interface ConnectionError {
  title?: string;
  description?: string;
}

declare module '../../core/screenProps' {
  interface RouteParams {
    FitnessAppsSelection: {
      error?: ConnectionError;
      /** A model code. "SamsungHealth" starts its set-up. */
      selection?: string;
    };
  }
}

export const couldNotConnect = (
  fitnessApp: string,
  reason: TextKey<typeof TRACKER_MANAGEMENT>,
): ConnectionError => ({
  title: translate('PairFitnessApps-NudgeCard-CouldNotConnect-Title', {ns: TRACKER_MANAGEMENT, fitnessApp}),
  description: translate(reason, {ns: TRACKER_MANAGEMENT, fitnessApp}),
});
