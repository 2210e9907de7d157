import type {UncaughtErrorHandler} from './uncaughtErrors';

/** The browser writes uncaught errors to its console by itself. */
export const getUncaughtErrorHandler = (): UncaughtErrorHandler | undefined => undefined;

export function setUncaughtErrorHandler(handler: UncaughtErrorHandler): void {
  window.addEventListener('error', event => handler(event.error ?? event.message, true));
  window.addEventListener('unhandledrejection', event => handler(event.reason, false));
}
