import {useEffect, useEffectEvent, useMemo, useRef, useState} from 'react';
import {useAppState} from '../../core/appState';
import {KTLRNLogger} from '../../core/logger';
import {useScreenParams} from '../../core/screenProps';
import {itemsWith} from '../../api/answers';
import {BFFErrorCodes} from '../../api/errorCodes';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import type {ActiveTracker} from '../../tracker/activeTracker';
import {trackerApi, type RegistrationRefusal} from '../../tracker/trackerApi';
import {checkIsPDR6Tracker} from '../../tracker/trackerModels';
import {useRegisterSource} from '../../tracker/useRegisterSource';
import {processTrackerQrCodeSafe} from './trackerQrCode';

declare module '../../core/screenProps' {
  interface RouteParams {
    RegisterTracker: {qrCodeData?: string; fromGallery?: boolean; balance?: number};
  }
}

type Outcome = {tracker: ActiveTracker} | {refusal: RegistrationRefusal};

/** Without a list, every model that this app knows may be registered. */
async function fetchModels() {
  const {data} = await trackerApi.fetchTrackerModels();
  return {data: Array.isArray(data) ? itemsWith(data, 'trackerModel') : null};
}

const invalidCode: RegistrationRefusal = {code: BFFErrorCodes.INVALID_QR_CODE};

/** Registers the tracker whose code was scanned: at once, or after the user has read about sleep. */
export function useRegisterTrackerEffect() {
  const {qrCodeData} = useScreenParams<'RegisterTracker'>();
  const isSleepEligible = useAppState('isSleepEligible');
  const [models, fetch] = useGetApiEffect(fetchModels);
  const [outcome, setOutcome] = useState<Outcome>();
  const isSent = useRef(false);
  const [isSending, setIsSending] = useState(false);

  const record = useMemo(() => processTrackerQrCodeSafe(qrCodeData), [qrCodeData]);
  const isKnown = !!record && (!models || models.some(({trackerModel}) => trackerModel === record.model));
  const followsSleep = !!record && checkIsPDR6Tracker(record.model, models ?? []);
  const needsReminder = isSleepEligible && !followsSleep;

  const register = useRegisterSource({
    onRegistered: tracker => setOutcome({tracker}),
    onRefused: (refusal = {}) => setOutcome({refusal}),
    onFailed: () => setOutcome({refusal: {}}),
  });
  const registerTracker = async () => {
    if (!record || isSent.current) return;
    isSent.current = true;
    setIsSending(true);
    KTLRNLogger.info(
      'Brisko',
      `PAIR-VIA-QR-CODE: Send register-tracker-request for: ${JSON.stringify(record)}`,
    );
    await register(record);
    setIsSending(false);
  };

  const isReady = !fetch.isLoading && !fetch.isError;
  const registerAtOnce = useEffectEvent(() => {
    if (isKnown && !needsReminder) void registerTracker();
  });
  useEffect(() => {
    if (isReady) registerAtOnce();
  }, [isReady]);

  const failure = fetch.isError ? {} : isReady && !isKnown ? invalidCode : undefined;
  return {
    isLoading: fetch.isLoading || isSending,
    data: outcome && 'tracker' in outcome ? outcome.tracker : undefined,
    errorDetails: failure ?? (outcome && 'refusal' in outcome ? outcome.refusal : undefined),
    showReminder: isReady && isKnown && needsReminder,
    registerTracker,
  };
}
