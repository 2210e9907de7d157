import {parseDeepLinkStringGivenValidPath} from '../../core/linkMessages';
import {BFFErrorCodes} from '../../api/errorCodes';
import type {RegistrationRefusal, TrackerRegistration} from '../../tracker/trackerApi';
import {TrackerType} from '../../tracker/vocabulary';
import {couldNotConnect, type ConnectionError} from '../apps/connectionError';
import type {OAuthApp} from './oauthApps';

/** What the link that ends a login tells. */
export interface FitnessAppOAuthCallbackResult {
  success: boolean;
  errorTitle?: string;
  errorDescription?: string;
  /** The user's id at the fitness app. */
  userId?: string;
}

/** Null for every link that isn't this app's. */
export function parseOAuthReturn(
  message: unknown,
  {returnPath, userIdKey}: OAuthApp,
): FitnessAppOAuthCallbackResult | null {
  const link = parseDeepLinkStringGivenValidPath(message, returnPath);
  if (!link) return null;
  const {errorTitle, errorDescription, [userIdKey]: userId} = link.params as Record<string, string>;
  return {success: !errorTitle && !errorDescription, errorTitle, errorDescription, userId};
}

export const isGoodReturn = ({success, userId}: FitnessAppOAuthCallbackResult, app: OAuthApp): boolean =>
  success && (!!userId || !app.needsUserId);

export const registrationOf = (
  {userId}: FitnessAppOAuthCallbackResult,
  {model}: OAuthApp,
): TrackerRegistration => ({
  // The back end answers a registration without an id.
  deviceId: userId as string,
  type: TrackerType.FITNESS_APP,
  name: model,
  model,
});

/** Undefined: there is nothing to say about it. */
export function refusalToShow(
  refusal: RegistrationRefusal | undefined,
  app: OAuthApp,
): ConnectionError | undefined {
  if (!refusal)
    return app.nameWhenInUse
      ? couldNotConnect(app.nameWhenInUse, 'PairFitnessApps-NudgeCard-CouldNotConnect-Desc-AccountInUse')
      : undefined;
  const isInUse = refusal.code === BFFErrorCodes.TRACKER_ALREADY_IN_USE;
  return isInUse && app.revokeAuthorization
    ? couldNotConnect(
        app.displayName,
        'PairFitnessApps-NudgeCard-CouldNotConnect-Desc-AccountUsedTryDiffAccount',
      )
    : {title: refusal.title, description: refusal.description};
}
