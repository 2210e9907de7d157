// The file log. Every message passes the masking function on its way.
import {nativeFileLog} from '../native/fileLog';
import {maskSensitive} from './masking';

export const KTLRNLogger = {
  info: (tag: string, message: unknown): void => nativeFileLog.info(tag, maskSensitive(message)),
  warning: (tag: string, message: unknown): void => nativeFileLog.warning(tag, maskSensitive(message)),
  error: (tag: string, message: unknown): void => nativeFileLog.error(tag, maskSensitive(message)),
  /** The archive that goes out with a diagnostic report. */
  zipLogs: () => nativeFileLog.zipLogs(),
};
