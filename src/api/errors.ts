// The five ways in which a call can fail besides a refusal by the back end. Services throw them;
// the request functions route them.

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
