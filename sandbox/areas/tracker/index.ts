// Trackers and fitness apps: who wears what, their firmware, and what the back end fetches by itself.
import {BFFErrorCodes} from '../../../src/api/errorCodes';
import {featureToggleNames} from '../../../src/core/featureToggles';
import type {SimulatorCall} from '../../../src/native/simulatedTrackerManager';
import type {LatestFirmware, TrackerModelInfo, TrackerRegistration} from '../../../src/tracker/trackerApi';
import {COMMERCIAL_TRACKER_ERROR, TrackerFirmwareStatus} from '../../../src/tracker/vocabulary';
import {signedIn, type Handlers, type SignedInCall} from '../../calls/calls';
import {ok, refuse} from '../../calls/http';
import type {Slots} from '../../state/types';
import {takeUpload} from '../activity';
import {appOf, countedOn, countsSince, daysSince} from './devices';
import {askTrackerManager} from './manager';
import {firmwareFile, isSleepSupported, latestFirmwareOf, models} from './models';
import {trackerPanel} from './panel';
import {isInUse, register, trackersOf} from './registry';

/**
 * The keys also decide which apps 'POST /sync-commercial-tracker' can fetch from: a model without
 * an entry finds no error text there and is refused as not connected. Garmin is left out because
 * 'GET /garmin/dailies' handles it with an error of its own.
 */
const endedAuthorisations: Record<string, string> = {
  Fitbit: COMMERCIAL_TRACKER_ERROR.FITBIT_INVALID_TOKEN,
  Polar: COMMERCIAL_TRACKER_ERROR.POLAR_INVALID_TOKEN,
  HuaweiHealth: COMMERCIAL_TRACKER_ERROR.HUAWEI_INVALID_TOKEN,
};

const inUse = {
  code: BFFErrorCodes.TRACKER_ALREADY_IN_USE,
  title: 'Tracker is already in use',
  description: 'This tracker is already connected to an account. Please use another tracker.',
};

/** The back end asks the fitness app by itself. */
function fetchFromApp(call: SignedInCall) {
  // Both callers have made sure of an active tracker before they come here, so the empty object
  // only satisfies the type.
  const {lastSyncedAt} = trackersOf(call).active ?? {};
  // Read once, so that steps and sleep end at the same moment.
  const now = call.world.now();
  const {steps, mvpas, vigorousMvpas} = countsSince(appOf(call), lastSyncedAt, now);
  const rawSleepSessions = daysSince(lastSyncedAt, now).flatMap(day =>
    countedOn(appOf(call), day, now).sleep.map(({start, end}) => ({
      startTime: new Date(start).toISOString(),
      endTime: new Date(end).toISOString(),
    })),
  );
  return takeUpload(call, {steps, mvpa: mvpas, vigorousMvpa: vigorousMvpas, rawSleepSessions});
}

export const trackerHandlers: Handlers = {
  'GET /tracker': signedIn(call => ok({current: trackersOf(call).active})),
  'GET /tracker/active': signedIn(({world, person, request}) =>
    ok({isActive: isInUse(world, request.query.deviceId ?? '', person)}),
  ),
  'GET /tracker/soft-paired': signedIn(call => ok(trackersOf(call).waiting)),
  'POST /register-tracker': signedIn(call => {
    const registration = call.request.body as TrackerRegistration;
    // The refusal goes out through `ok` with `data` null, so a caller has to look at `error`. The
    // person is passed as the exception: registering one's own active tracker again isn't a
    // conflict.
    if (isInUse(call.world, registration.deviceId, call.person)) return ok({data: null, error: inUse});
    // Registering any source counts as logging in again. A registration refused above leaves the
    // flag as it was.
    trackersOf(call).isAuthorisationOver = false;
    return ok({data: register(call, registration), error: null});
  }),
  'GET /tracker/tracker-models': signedIn(({request}) => {
    // JavaScript lists integer-like keys first, in ascending order. The answer therefore begins
    // with '1810', '1811', '1963' and '2228', although the RUDIV models stand before them in
    // `models`.
    const agency: TrackerModelInfo[] = Object.entries(models).map(
      ([trackerModel, {name, prefix, season}]) => ({
        trackerModel,
        trackerName: name,
        trackerBFNPrefix: prefix,
        season,
        isSleepSupported: isSleepSupported(trackerModel),
      }),
    );
    const apps = ['SamsungHealth', 'HealthKit', 'Garmin', 'Polar', 'Actxa', 'Fitbit'];
    if (request.query.includeHuawei === 'true') apps.push('HuaweiHealth');
    // Any other tracker type, or none at all, gets the fitness apps.
    const isAgency = request.query.trackerType === 'MVLTracker';
    return ok(isAgency ? agency : apps.map(trackerModel => ({trackerModel, isSleepSupported: true})));
  }),

  'GET /tracker/latest-tracker-firmware': signedIn(({world, request}) => {
    const {trackerModel = '', firmwareVersion} = request.query;
    const data = latestFirmwareOf(world, trackerModel);
    // Versions are compared for equality, not for order. RUDIV3 is listed with 1.1.0: a tracker
    // reporting 1.1.0 is on the latest, while one reporting 1.0.4 gets `Ok` with the download. A
    // missing or unknown model has no data and also counts as being on the latest.
    const answer: LatestFirmware =
      !data || data.version === firmwareVersion
        ? {status: TrackerFirmwareStatus.AlreadyOnLatest}
        : {status: TrackerFirmwareStatus.Ok, data};
    return ok(answer);
  }),
  'GET /firmware/:/:': ({parts: [model = '', version = '']}) => ({
    status: 200,
    body: firmwareFile(model, version),
    contentType: 'application/octet-stream',
  }),
  'POST /tracker/update-version-history': signedIn(() => ok({})),

  'POST /sync-commercial-tracker': signedIn(call => {
    const {active, isAuthorisationOver} = trackersOf(call);
    const error = endedAuthorisations[active?.model ?? ''];
    // Comes before the check of the login, because `isAuthorisationOver` belongs to the person and
    // not to an app: it can be true while an agency tracker is active.
    if (!active || !error) return refuse({error: 'No fitness app is connected'});
    if (isAuthorisationOver) return refuse({error});
    return fetchFromApp(call);
  }),
  'GET /garmin/dailies': signedIn(call => {
    const {active, isAuthorisationOver} = trackersOf(call);
    if (isAuthorisationOver) return ok({error: COMMERCIAL_TRACKER_ERROR.GARMIN_INVALID_TOKEN});
    // Called for its effect alone: the answer of the upload is dropped, and the caller gets an
    // empty object with or without a fetch.
    if (active?.model === 'Garmin') fetchFromApp(call);
    return ok({});
  }),
  'DELETE /garmin/revoke-authorization': signedIn(() => ok({})),
};

export const slots: Slots = {
  finished: [featureToggleNames.tracker2023SleepStatusCommandToggle],
  dashboard: owner => {
    // Either is undefined when the person has no such tracker.
    const {active: trackerInfo, waiting: softPairedTracker} = trackersOf(owner);
    return {trackerInfo, softPairedTracker};
  },
  devices: {tracker: (world, question) => askTrackerManager(world, question as SimulatorCall)},
  panel: trackerPanel,
};
