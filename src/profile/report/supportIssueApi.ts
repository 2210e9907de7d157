// The upload of a diagnostic report. It goes past the shared clients: the service desk takes a form with
// a file, and no header but the token.
import {AnalyticsEvents, logAnalyticsEvent} from '../../core/analytics';
import {AppConfig} from '../../core/appConfig';
import {getDefaultIfFails} from '../../core/getDefaultIfFails';
import {KTLRNLogger} from '../../core/logger';
import {maskSensitive} from '../../core/masking';
import {authTokenStore} from '../../api/authTokenStore';
import {AuthTokenErrorCodes} from '../../api/errorCodes';
import {AuthenticationError, InternalServerError, NetworkError, TimeoutError} from '../../api/errors';
import {isInternetReachable} from '../../native/reachability';
import {multipartForm} from './multipart';
import {percentEscape} from './reportText';

const TAG = 'Brisko';
const TIMEOUT_MS = 60_000;

export const LIMIT_REACHED = 'LIMIT_REACHED';

interface SupportIssue {
  description: string;
  /** The log's archive, as a data address. */
  logFile: string;
}

async function readToken(): Promise<string> {
  KTLRNLogger.info(TAG, 'Fetch the Access Token');
  try {
    const token = await authTokenStore.getAccessToken();
    KTLRNLogger.info(TAG, 'Fetched the Access Token successfully');
    return token;
  } catch (failure) {
    KTLRNLogger.error(TAG, `Failed to retrieve the access token from security service. ${String(failure)}`);
    throw failure === AuthTokenErrorCodes.TOKEN_REFRESH_ERROR
      ? new InternalServerError()
      : new AuthenticationError('NoToken');
  }
}

async function upload({description, logFile}: SupportIssue, token: string) {
  const form = multipartForm(
    {description: percentEscape(description)},
    {name: 'logFile', fileName: 'logFile.zip', type: 'application/zip', dataUrl: logFile},
  );
  const cancellation = new AbortController();
  const timer = setTimeout(() => cancellation.abort(), TIMEOUT_MS);
  try {
    const answer = await fetch(`${AppConfig.apiBaseUrl}/service-request`, {
      method: 'POST',
      headers: {Authorization: `Bearer ${token}`, 'Content-Type': form.contentType},
      body: form.body as BodyInit,
      signal: cancellation.signal,
    });
    return {status: answer.status, body: await answer.text()};
  } catch (failure) {
    throw cancellation.signal.aborted ? new TimeoutError() : failure;
  } finally {
    clearTimeout(timer);
  }
}

function codeOf(body: string): unknown {
  try {
    return (JSON.parse(body) as {code?: unknown} | null)?.code;
  } catch {
    return undefined;
  }
}

export async function createSupportIssue(issue: SupportIssue): Promise<void> {
  KTLRNLogger.info(TAG, 'Fetch the Network Info');
  // "Unknown" counts as unreachable.
  if (!(await getDefaultIfFails(isInternetReachable, undefined))) {
    KTLRNLogger.error(TAG, 'NoInternet');
    throw new NetworkError('NoInternet');
  }
  const token = await readToken();
  KTLRNLogger.info(TAG, 'Start DR file upload to service desk');
  const result = await upload(issue, token);
  const text = maskSensitive(result);
  KTLRNLogger.info(TAG, `Upload DR files to Service Desk result: ${text}`);
  logAnalyticsEvent({
    name: AnalyticsEvents.TrackerError,
    params: {description: `Brisko: Upload DR files to Service Desk result. ${text}`},
  });

  if (result.status === 201) return;
  if (result.status === 403) throw new AuthenticationError('Unauthorized');
  const isLimit = result.status === 400 && codeOf(result.body) === LIMIT_REACHED;
  throw new InternalServerError(isLimit ? LIMIT_REACHED : undefined);
}
