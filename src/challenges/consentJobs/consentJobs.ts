// Members who haven't agreed to their challenge's terms are asked for it at home, one sheet after the other.
// There is one queue, whoever offers the jobs: they share the app's one sheet.
import {numberOfLogin} from '../../api/personalData';
import {isOnTop} from '../../api/presence';
import {phoneToday} from '../../core/dates';
import {KTLRNLogger} from '../../core/logger';
import {Navigation} from '../../core/routeNames';
import {AsyncStorageUtils, remember, StorageKeys} from '../../core/storage';
import type {ChallengeInfo} from '../challenge';
import {hasConsented} from '../consent/givenConsents';
import {askForConsent} from './askForConsent';

export interface AfterLaunchJob {
  /** Any other type than "USER_CONSENT" is left to other versions of the app. */
  type: string;
  /** The challenge to agree to. */
  meta: ChallengeInfo;
  /** The highest comes first. */
  priority: number;
}

/** A job without a trigger is offered when home has loaded. */
export const JobTrigger = {POSTSYNC: 'PostSync'} as const;
export type Trigger = (typeof JobTrigger)[keyof typeof JobTrigger];

export const DoNotShowAgain = 'DoNotShowAgain';
const BETWEEN_JOBS_MS = 800;

const flagOf = ({id}: ChallengeInfo) => `${StorageKeys.USER_CONSENT_POP_UP_SHOWN}-${id}`;

/** After a sync, a sheet that was closed comes back on another day; else it is shown once. */
export async function isDue(challenge: ChallengeInfo, trigger?: Trigger): Promise<boolean> {
  if (hasConsented(challenge.id)) return false;
  const flag = await AsyncStorageUtils.getText(flagOf(challenge));
  if (!flag) return true;
  return trigger === JobTrigger.POSTSYNC && flag !== DoNotShowAgain && flag !== phoneToday();
}

async function run(challenge: ChallengeInfo, trigger?: Trigger): Promise<void> {
  const end = await askForConsent(challenge, {trigger});
  if (end === 'closed') await remember(flagOf(challenge), phoneToday());
  if (end === 'never again') await remember(flagOf(challenge), DoNotShowAgain);
}

/** Equal priorities: the last one first. */
export const inOrder = (jobs: readonly AfterLaunchJob[]): AfterLaunchJob[] =>
  jobs
    .filter(({type, meta}) => type === 'USER_CONSENT' && !!meta?.id)
    .sort((a, b) => a.priority - b.priority)
    .reverse();

let isRunning = false;

/** Resolves when the last sheet has gone. What can't be shown now is dropped; home offers it again. */
export async function runSequentialJobs(
  jobs: readonly AfterLaunchJob[] | undefined,
  trigger?: Trigger,
): Promise<void> {
  if (isRunning) return;
  isRunning = true;
  const login = numberOfLogin();
  try {
    for (const [index, {meta}] of inOrder(jobs ?? []).entries()) {
      if (index > 0) await new Promise(resolve => setTimeout(resolve, BETWEEN_JOBS_MS));
      const isWanted = await isDue(meta, trigger);
      // Nobody loses another sheet that they are reading, or the page to which they have gone on.
      if (!isOnTop(Navigation.HomeScreen) || numberOfLogin() !== login) return;
      if (isWanted) await run(meta, trigger);
    }
  } catch (error) {
    KTLRNLogger.error('Brisko', {message: 'A consent could not be asked for', error});
  } finally {
    isRunning = false;
  }
}
