// The user's answer to the Get Active Questionnaire, as the back end stores and sends it.
import type {HealthDeclarationStatus} from '../../api/userService';

export enum HealthDeclaration {
  fit = 'fit',
  /** With health conditions, but cleared to become more active. */
  conditionalFit = 'conditional_fit',
  unfit = 'unfit',
  /** Only the back end says so: the last declaration has lapsed. */
  expired = 'expired',
  /** Only the back end says so: there is no declaration yet. */
  none = 'none',
  /** Nothing chosen. */
  default = '',
}

export type HealthStatus = HealthDeclarationStatus;

export type HealthAnswer = HealthDeclaration.fit | HealthDeclaration.conditionalFit | HealthDeclaration.unfit;

/** What a user can declare. The other values say that nothing holds. */
export const isHealthAnswer = (status: string | undefined): status is HealthAnswer =>
  status === HealthDeclaration.fit ||
  status === HealthDeclaration.conditionalFit ||
  status === HealthDeclaration.unfit;

/** The answer that a status stands for, to show it as chosen. */
export const answerOf = (status: string | undefined): HealthAnswer | HealthDeclaration.default =>
  isHealthAnswer(status) ? status : HealthDeclaration.default;

/** A day without a valid declaration counts as unfit. */
export const isGaqStatusUnfit = (day: {status: string} | null): boolean =>
  day?.status === HealthDeclaration.unfit ||
  day?.status === HealthDeclaration.expired ||
  day?.status === HealthDeclaration.none;
