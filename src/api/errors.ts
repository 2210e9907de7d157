// The five ways in which a call can fail besides a refusal by the back end. Services throw them;
// the request functions route them.
import {AxiosError} from 'axios';
import {isBusinessRejection} from './errorCodes';

export abstract class ApiError extends Error {
  constructor(message?: string) {
    super(message);
    this.name = new.target.name;
  }
}

/** The call failed and the internet is not reachable. */
export class NetworkError extends ApiError {}

/** The back end did not answer in time. */
export class TimeoutError extends ApiError {}

/** The login has ended. */
export class AuthenticationError extends ApiError {
  constructor(message = 'Try logging in again') {
    super(message);
  }
}

export class InternalServerError extends ApiError {
  constructor(message = 'Internal server error') {
    super(message);
  }
}

/** A server on the way got no answer in time: nobody knows whether the call did its work. */
export class GatewayTimeoutError extends InternalServerError {}

export class SystemMaintenanceError extends ApiError {
  constructor(message = 'Service Unavailable') {
    super(message);
  }
}

// What a failed call has done at the back end is asked in three ways. An answered error is no silence, so nothing is
// sent again because of it; but the call may have done its work before it failed.

/** Nothing came back, though the internet can be reached. Without it, another copy would get lost too. */
export const isUnanswered = (failure: unknown): boolean =>
  [AxiosError, TimeoutError, GatewayTimeoutError].some(kind => failure instanceof kind);

/** The back end's own error: the call has ended, and whoever asks now learns what came of it. */
export const hasEnded = (failure: unknown): boolean =>
  failure instanceof InternalServerError && !isUnanswered(failure);

/** The back end has answered without looking at the call. */
export const isTurnedAway = (failure: unknown): boolean =>
  failure instanceof AuthenticationError || failure instanceof SystemMaintenanceError;

/** It may have done its work. Failures that have a page or a message of their own leave no doubt. */
export const leavesDoubt = (failure: unknown): boolean =>
  !isBusinessRejection(failure) && !isTurnedAway(failure) && !(failure instanceof NetworkError);
