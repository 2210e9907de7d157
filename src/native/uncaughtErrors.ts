export type UncaughtErrorHandler = (error: unknown, isFatal?: boolean) => void;

interface ErrorUtils {
  getGlobalHandler(): UncaughtErrorHandler;
  setGlobalHandler(handler: UncaughtErrorHandler): void;
}
const errorUtils = () => (globalThis as {ErrorUtils?: ErrorUtils}).ErrorUtils;

export const getUncaughtErrorHandler = (): UncaughtErrorHandler | undefined =>
  errorUtils()?.getGlobalHandler();

export const setUncaughtErrorHandler = (handler: UncaughtErrorHandler): void =>
  errorUtils()?.setGlobalHandler(handler);
