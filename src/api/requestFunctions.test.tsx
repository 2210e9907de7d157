/*
 * Pins down what three request hooks do with answers and failures: one hook for writes, one for
 * fetches on demand, one for a screen's own fetch. Handlers, banners and navigation all write into
 * one shared list, so a single comparison shows both what happened and in which order. The first
 * half goes through the kinds of failure in tables; the rest covers overlays, outdated answers,
 * retries and refreshes. Services are plain functions or mocks, so no request leaves the test.
 */
import {act, renderHook} from '@testing-library/react-native';
import {useLayoutEffect} from 'react';
import {NavigationService} from '../core/navigationService';
import {BannerNotification} from '../ui/overlays/banners';
import {
  BottomModalBox,
  type BottomModalBoxHandle,
  type BottomModalBoxSetup,
} from '../ui/overlays/BottomModalBox';
import {FullScreenHolder} from '../ui/overlays/FullScreenHolder';
import {FullScreenLoader} from '../ui/overlays/FullScreenLoader';
import {authTokenStore} from './authTokenStore';
import {AuthenticationError, InternalServerError, NetworkError, SystemMaintenanceError} from './errors';
import type {ApiResult} from './httpClient';
import {useGetApiEffect} from './useGetApiEffect';
import {useGetApiRequestEffect} from './useGetApiRequestEffect';
import {usePostApiEffect} from './usePostApiEffect';

/** What the user and the caller got to see, in order. */
let seen: string[] = [];
/**
 * Gives a handler that ignores its arguments and writes down its word, so it fits wherever a
 * callback is wanted.
 */
const note = (what: string) => () => void seen.push(what);

const GENERIC = 'Something went wrong. Please try again.';
const OFFLINE = 'Please check your internet connection';

const maintenance = new SystemMaintenanceError();
const endedLogin = new AuthenticationError();
const offline = new NetworkError();
const broken = new InternalServerError();
/**
 * A refusal is rejected as a plain object, not as an Error. Its inner record is what the hooks
 * hand on, as data or as errorDetails.
 */
const refusal = {error: {code: 'Tavr-BFF-009'}};

beforeEach(() => {
  seen = [];
  jest.spyOn(authTokenStore, 'getAccessToken').mockRejectedValue('token_invalid_or_not_found');
  // A navigation action carries its target in the payload, so a redirect appears in the list as
  // the route's name, in line with banner messages.
  NavigationService.setTopLevelNavigator({
    dispatch: ({payload}) => void seen.push((payload as {name: string}).name),
  });
  BannerNotification.setRef({
    show: ({message}) => void seen.push(message),
    end: () => undefined,
    // Tells at once that the banner is free, so that whatever waits for this goes on within the
    // same test step.
    whenFree: tell => tell(),
  });
});

/**
 * One set serves both tables, though the hooks don't use the same handlers: a server error ends in
 * 'internal' and 'override' for a write, but in 'generic' for a fetch on demand.
 */
const allHandlers = {
  didReceiveErrorHandler: note('error'),
  didReceiveNetworkErrorHandler: note('network'),
  didReceiveBusinessErrorHandler: note('business'),
  didReceiveInternalErrorHandler: note('internal'),
  overrideGenericInternalErrorHandler: note('override'),
  didReceiveValidationErrorHandler: note('validation'),
  didReceiveGenericErrorHandler: note('generic'),
};
const onlyValidation = {didReceiveValidationErrorHandler: note('validation')};
/**
 * Expected where another page takes over: after maintenance or an ended login the state doesn't
 * turn into an error, so the screen left behind shows no failure.
 */
const stillLoading = {isLoading: true, isError: false, data: null};
const failed = {isLoading: false, isError: true, data: null};
/**
 * Only a refusal that the business handler has taken leaves its error record as data; without that
 * handler, data stays null.
 */
const refused = {...failed, data: refusal.error};

describe('a failed write', () => {
  // Each row gives the failure, the caller's handlers, what is seen in order, and the final state.
  // Handling doesn't always silence the hook: maintenance still navigates after 'error', and a
  // validation handler alone still leaves the generic banner.
  test.each([
    ['maintenance', maintenance, {}, ['MaintenanceScreen'], stillLoading],
    ['maintenance, handled', maintenance, allHandlers, ['error', 'MaintenanceScreen'], stillLoading],
    ['an ended login', endedLogin, {}, ['Login'], stillLoading],
    ['no network', offline, {}, [OFFLINE], failed],
    ['no network, handled', offline, allHandlers, ['error', 'network', 'internal'], failed],
    ['a server error', broken, {}, [GENERIC], failed],
    ['a server error, handled', broken, allHandlers, ['error', 'internal', 'override'], failed],
    ['a refusal', refusal, onlyValidation, ['validation', GENERIC], failed],
    ['a refusal, handled', refusal, allHandlers, ['error', 'business'], refused],
    ['what is no error', 'oops', allHandlers, ['error', GENERIC], failed],
  ])('%s', async (_, failure, handlers, expected, state) => {
    const {result} = renderHook(() => usePostApiEffect(() => Promise.reject(failure), handlers));
    // The send operation must resolve even though the service rejects; a rejection passed on would
    // fail the test here.
    await act(() => result.current[0]());
    expect(seen).toEqual(expected);
    expect(result.current[1]).toEqual(state);
  });

  test('goes unheard when errors are ignored', async () => {
    const {result} = renderHook(() => usePostApiEffect(() => Promise.reject(broken), allHandlers, true));
    await act(() => result.current[0]());
    expect(seen).toEqual([]);
    // Ignoring errors leaves the state alone too: isLoading stays true after the failure, so a
    // caller can't wait for it to turn false.
    expect(result.current[1]).toEqual(stillLoading);
  });
});

describe('a failed fetch on demand', () => {
  test.each([
    ['maintenance', maintenance, allHandlers, ['error', 'MaintenanceScreen'], stillLoading],
    ['no network', offline, {}, [OFFLINE], {...failed, isNetworkAvailable: false}],
    ['no network, handled', offline, allHandlers, ['error', 'network'], failed],
    ['a server error', broken, {}, [GENERIC], failed],
    ['a server error, handled', broken, allHandlers, ['error', 'generic'], failed],
    ['a refusal', refusal, {}, [GENERIC], failed],
    ['a refusal, handled', refusal, allHandlers, ['error', 'business'], refused],
    ['a refusal without a body', {error: ''}, allHandlers, ['error', 'generic'], failed],
  ])('%s', async (_, failure, handlers, expected, state) => {
    const {result} = renderHook(() => useGetApiRequestEffect(() => Promise.reject(failure), handlers));
    await act(() => result.current[0]());
    expect(seen).toEqual(expected);
    // Compares the listed fields only, because this state also carries operations such as retry
    // and refresh. A row that doesn't name isNetworkAvailable therefore says nothing about it.
    expect(result.current[1]).toMatchObject(state);
  });
});

describe('a failed fetch of a screen', () => {
  test.each([
    ['maintenance', maintenance, ['MaintenanceScreen'], stillLoading, {isNetworkAvailable: true}],
    ['an ended login', endedLogin, ['Login'], stillLoading, {isNetworkAvailable: true}],
    ['no network', offline, ['caller'], failed, {isNetworkAvailable: false}],
    ['a refusal', refusal, ['caller'], failed, {errorDetails: refusal.error}],
  ])('%s', async (_, failure, expected, {data, ...flags}, details) => {
    const service = () => Promise.reject(failure);
    const {result} = renderHook(() => useGetApiEffect(service, undefined, {}, note('caller')));
    // The hook fetches by itself when it is drawn; the empty step gives that fetch time to settle.
    await act(async () => {});
    // The caller's handler hears of a missing network and of a refusal, but not of maintenance or
    // an ended login, which the hook answers by navigating.
    expect(seen).toEqual(expected);
    expect(result.current[0]).toBe(data);
    expect(result.current[1]).toMatchObject({...flags, ...details});
  });
});

test.each([
  ['write', usePostApiEffect],
  ['fetch on demand', useGetApiRequestEffect],
])('a new %s takes back what was said of the failed one', async (_, useRequest) => {
  BannerNotification.setRef({show: note('shown'), end: note('taken back'), whenFree: tell => tell()});
  const ask = jest.fn().mockRejectedValueOnce(broken).mockResolvedValue({data: 1});
  const {result} = renderHook(() => useRequest(ask));
  await act(() => result.current[0](undefined));
  await act(() => result.current[0](undefined));
  // The first request finds nothing to take back. The second ends the banner of the first and, as
  // it succeeds, shows none of its own.
  expect(seen).toEqual(['shown', 'taken back']);
});

test('a page that a failure leads to is not covered by what a caller raised', async () => {
  // The sheet counts as open from the start, while the loader and the holder are raised below
  // through their own operations. A setup without showModal counts as closing the sheet.
  const shown = {loader: false, holder: false, sheet: true};
  const setupModal = (setup: BottomModalBoxSetup) => void (shown.sheet = !!setup.showModal);
  BottomModalBox.setRef({setupModal} as BottomModalBoxHandle);
  FullScreenLoader.setRef({display: isShown => (shown.loader = isShown)});
  FullScreenHolder.setRef({display: isShown => (shown.holder = isShown)});
  const {result} = renderHook(() => usePostApiEffect(() => Promise.reject(maintenance)));
  FullScreenLoader.show();
  FullScreenHolder.show();
  await act(() => result.current[0]());
  expect(shown).toEqual({loader: false, holder: false, sheet: false});
});

test('a send operation stays the same and calls the newest handlers', async () => {
  const service = async (id: string) => ({data: id});
  // Each draw passes a new handlers object. The send operation kept from the first draw must still
  // reach the handler of the second, hence 'new 42' and not 'old 42'.
  const {result, rerender} = renderHook(
    ({name}: {name: string}) => usePostApiEffect(service, {didReceiveDataHandler: id => note(name + id)()}),
    {initialProps: {name: 'old '}},
  );
  const [send] = result.current;
  rerender({name: 'new '});
  expect(result.current[0]).toBe(send);
  await act(() => send('42'));
  expect(seen).toEqual(['new 42']);
  expect(result.current[1]).toEqual({isLoading: false, isError: false, data: '42'});
});

test('the loader belongs to the request: it ends with every outcome, and lets no second press through', async () => {
  const shown: boolean[] = [];
  FullScreenLoader.setRef({display: isShown => void shown.push(isShown)});
  const service = jest.fn().mockRejectedValueOnce(broken).mockResolvedValueOnce({data: 'x'});
  // A second, independent hook with a loader of its own, started from the first one's data
  // handler.
  const next = renderHook(() => usePostApiEffect(async () => ({data: 'y'}), {showsLoader: true}));
  const {result} = renderHook(() =>
    usePostApiEffect(service, {
      showsLoader: true,
      didReceiveDataHandler: () => void next.result.current[0](),
    }),
  );
  // Both presses fall into the same step, before the first request has ended. The second is
  // dropped, so the service runs once and the loader is shown and hidden once.
  await act(() => Promise.all([result.current[0](), result.current[0]()]));
  expect(service).toHaveBeenCalledTimes(1);
  expect(shown).toEqual([true, false]);

  // One request that follows another goes on under the same cover.
  await act(() => result.current[0]());
  expect(next.result.current[1].data).toBe('y');
  // The follow-up request shows the loader again before the first one lets go of it, so there is
  // no false between the two trues and the cover doesn't flicker.
  expect(shown.slice(2)).toEqual([true, true, false]);
});

test('a screen’s fetch draws nothing anew, and asks nothing again, while nothing has changed', async () => {
  const fetchDetail = jest.fn(async (id: string) => ({data: id}));
  // The arrow function is a new one on each draw, so a hook that fetched anew for every new
  // service would ask twice here.
  const {result, rerender} = renderHook(() => useGetApiEffect(() => fetchDetail('7')));
  await act(async () => {});
  const drawn = result.current;
  rerender({});
  await act(async () => {});
  expect(fetchDetail).toHaveBeenCalledTimes(1);
  expect(result.current[0]).toBe('7');
  // The very same object, not just an equal one: whatever depends on its identity isn't run again.
  expect(result.current[1]).toBe(drawn[1]);
});

/** A service whose answers come when the test says so, each by its argument. */
function slowService() {
  // Keyed by argument: asking the same thing again replaces the earlier entry, so an answer then
  // settles the newest request for it.
  const answers = new Map<
    string,
    {resolve: (result: ApiResult<string>) => void; reject: (e: unknown) => void}
  >();
  const calls: string[] = [];
  return {
    calls,
    service: (argument: string) => {
      calls.push(argument);
      return new Promise<ApiResult<string>>((resolve, reject) => answers.set(argument, {resolve, reject}));
    },
    // The added mark tells an answer from its argument: 'ab' is answered with 'ab!'.
    answer: (argument: string) => act(async () => answers.get(argument)!.resolve({data: `${argument}!`})),
    fail: (argument: string, failure: unknown) => act(async () => answers.get(argument)!.reject(failure)),
  };
}

describe('an outdated fetch changes nothing', () => {
  test('of a search', async () => {
    const {service, answer} = slowService();
    const {result} = renderHook(() => useGetApiRequestEffect(service, {didReceiveDataHandler: note('data')}));
    await act(async () => {
      void result.current[0]('a');
      void result.current[0]('ab');
    });
    // The answers come in the wrong order. The late one for 'a' must neither replace 'ab!' nor
    // call the data handler a second time.
    await answer('ab');
    await answer('a');
    expect(result.current[1].data).toBe('ab!');
    expect(seen).toEqual(['data']);
  });

  test('of a screen whose argument has changed, refreshing or not', async () => {
    const {service, answer, fail} = slowService();
    const drawn = new Set<string>();
    const useDay = ({day}: {day: string}) => {
      const shown = useGetApiEffect(service, day);
      // Runs after every draw that reaches the screen, so it also catches a passing state that the
      // final result would hide, such as Monday's data under Tuesday. The set keeps first
      // appearances in order.
      useLayoutEffect(() => void drawn.add(`${day}: ${shown[0]}`));
      return shown;
    };
    const {result, rerender} = renderHook(useDay, {initialProps: {day: 'mon'}});
    rerender({day: 'tue'});
    await answer('tue');
    // Monday's request is outdated by now, so even a maintenance failure must not navigate; the
    // empty list at the end proves it.
    await fail('mon', maintenance);
    expect(result.current[0]).toBe('tue!');

    // Asks for 'tue' again and leaves that open. The day then changes to 'wed', whose answer comes
    // first, and the late refresh must change neither the data nor isRefreshing.
    await act(async () => result.current[1].refresh());
    expect(result.current).toMatchObject(['tue!', {isRefreshing: true}]);
    rerender({day: 'wed'});
    await answer('wed');
    await answer('tue');
    expect(result.current).toMatchObject(['wed!', {isRefreshing: false}]);
    expect([...drawn]).toEqual(['mon: null', 'tue: null', 'tue: tue!', 'wed: null', 'wed: wed!']);
    expect(seen).toEqual([]);
  });
});

test('a screen recovers: from no network by trying again, from a failed refresh with its data', async () => {
  const service = jest.fn().mockRejectedValueOnce(offline).mockResolvedValueOnce({data: 'first'});
  const {result} = renderHook(() => useGetApiEffect<string>(service));
  await act(async () => {});
  expect(result.current[1]).toMatchObject({isError: true, isNetworkAvailable: false});

  await act(async () => result.current[1].retry());
  // A retry counts up and clears both error flags.
  expect(result.current).toMatchObject(['first', {isError: false, isNetworkAvailable: true, retryCount: 1}]);

  service.mockRejectedValueOnce(broken);
  await act(async () => result.current[1].refresh());
  // A failed refresh is reported in a flag of its own: isError stays false, so the screen can go
  // on showing 'first'.
  expect(result.current).toMatchObject(['first', {isError: false, isRefreshingError: true}]);
  // Only the refresh speaks up by itself; the failed first fetch left no message, as no handler
  // was given.
  expect(seen).toEqual(['Error refreshing the page']);
});

test('a fetch on demand is asked again with what was asked last', async () => {
  const service = jest
    .fn()
    .mockRejectedValueOnce(refusal)
    .mockImplementation(async (id: string) => ({data: id}));
  const {result} = renderHook(() => useGetApiRequestEffect(service));
  // Nothing has been asked yet, so there is no argument to repeat and the service must not be
  // called.
  await act(async () => result.current[1].retry());
  expect(service).not.toHaveBeenCalled();
  await act(() => result.current[0]('a'));
  expect(result.current[1]).toMatchObject({isError: true, errorDetails: refusal.error});
  await act(async () => result.current[1].retry());
  expect(result.current[1]).toMatchObject({isError: false, data: 'a'});
  await act(async () => result.current[1].refresh());
  // Three calls with the same argument: the request, the retry after its refusal, and the refresh
  // after the success.
  expect(service.mock.calls).toEqual([['a'], ['a'], ['a']]);
});

test('without autoFetch nothing is fetched until it is asked for', async () => {
  const service = jest.fn().mockResolvedValue({data: 'late'});
  const {result} = renderHook(() => useGetApiEffect<string>(service, undefined, {autoFetch: false}));
  await act(async () => {});
  expect(service).not.toHaveBeenCalled();
  // Not loading, although there is no data: a screen that waits for the user must not show a
  // loading state.
  expect(result.current).toMatchObject([null, {isLoading: false}]);
  // Here refresh makes the very first fetch, so it must work without earlier data.
  await act(async () => result.current[1].refresh());
  expect(result.current[0]).toBe('late');
  expect(service).toHaveBeenCalledTimes(1);
});
