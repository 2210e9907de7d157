/*
 * Sends the hook messages in both ways it can get them, as JSON text through DeviceEvents and as
 * launch properties, and checks what comes out: calls to the mocked opening functions, the banner
 * spy and the handlers. The mocks are shared by all tests, so beforeEach empties their call lists
 * before a test counts.
 */
import {renderHook} from '@testing-library/react-native';
import {navigateToWhitelistedScreenPath, routeLink} from '../../api/links';
import {DeviceEvents} from '../../native/deviceEvents';
import {PushNotificationBanner} from '../../ui/overlays/AppNotification';
import {useLinkingEffect} from './useLinkingEffect';

jest.mock('../../api/links', () => ({navigateToWhitelistedScreenPath: jest.fn(), routeLink: jest.fn()}));

const handlers = {onRewardHistoryPush: jest.fn(), onLaunchLinkDone: jest.fn()};
/**
 * Each call is an array of its arguments, so flat() turns a single call into [path, params], and
 * an empty list means nothing was opened.
 */
const opened = () => jest.mocked(navigateToWhitelistedScreenPath).mock.calls;
let showBanner: jest.SpyInstance;
beforeEach(() => {
  jest.clearAllMocks();
  showBanner = jest.spyOn(PushNotificationBanner, 'show').mockReturnValue();
});

const link = (fields: object) => ({message_key: 'deep_link', path: 'survey', query: 'id=7', ...fields});
const universal = link({message_key: 'universal_link'});

// In the row with repeated parameters the first id wins (7, not 8), callback, onBack and backTo
// are dropped, and a bare name becomes an empty string.
test.each<[string, 'deep_link' | 'universal_link' | 'remote_notification', unknown, unknown[]]>([
  ['a deep link', 'deep_link', link({}), ['survey', {id: '7'}]],
  ['a universal link', 'universal_link', universal, ['survey', {id: '7'}]],
  ['a link of the other kind', 'deep_link', universal, []],
  ['a link without a query', 'deep_link', link({query: ''}), []],
  ['a record in place of the path', 'deep_link', link({path: {}}), []],
  ['no record', 'universal_link', null, []],
  [
    'parameters given twice, and some that screens would run',
    'deep_link',
    link({query: 'id=7&id=8&callback=x&onBack=y&backTo=z&isOn=true&empty'}),
    ['survey', {id: '7', isOn: 'true', empty: ''}],
  ],
  [
    'a push that woke the app',
    'remote_notification',
    {alert: 'Hi', appState: 'onWake', route: 'event-details?eventId=7&sessionId=9'},
    ['event-details', {eventId: '7', sessionId: '9'}],
  ],
  ['a push without a text', 'remote_notification', {appState: 'onWake', route: 'survey?id=7'}, []],
])('%s', (_, event, message, expected) => {
  const {unmount} = renderHook(() => useLinkingEffect({}, handlers));
  DeviceEvents.emit(event, JSON.stringify(message));
  DeviceEvents.emit(event, 'not JSON');
  unmount();
  // A listener left behind after unmount would open the path again and give four values in place
  // of two.
  DeviceEvents.emit(event, JSON.stringify(message));
  expect(opened().flat()).toEqual(expected);
  expect(showBanner).not.toHaveBeenCalled();
});

test.each([
  ['zc-transaction-history?initialTab=1', 'You earned 10', {hidesAction: false, dot: 1, opens: 1}],
  ['survey?id=7', 'Tap to answer', {hidesAction: true, dot: 0, opens: 1}],
  [undefined, 'Good morning', {hidesAction: true, dot: 0, opens: 0}],
])('a push to %s while the app is in use is a banner', (route, body, expected) => {
  renderHook(() => useLinkingEffect({}, handlers));
  // No appState is given, and the banner expected below shows that such a push counts as one in
  // the foreground.
  DeviceEvents.emit('remote_notification', JSON.stringify({body, route}));
  expect(showBanner).toHaveBeenCalledWith(body, expect.any(Function), expected.hidesAction);
  expect(handlers.onRewardHistoryPush).toHaveBeenCalledTimes(expected.dot);
  expect(opened()).toHaveLength(0);
  // The second argument is what a press on the banner runs.
  showBanner.mock.calls[0]![1]!();
  expect(opened()).toHaveLength(expected.opens);
});

test('what started the app is opened once, and home hears when that is over', () => {
  const push = {body: 'Hi', appState: 'foreground', route: 'survey?id=7'};
  // The push stays the same object while the handlers are new on each render, and that alone must
  // not route the launch link again.
  const {rerender} = renderHook(() => useLinkingEffect(push, {...handlers}));
  rerender({});
  expect(routeLink).toHaveBeenCalledTimes(1);
  const [path, params, outcome] = jest.mocked(routeLink).mock.calls[0]!;
  expect([path, params]).toEqual(['survey', {id: '7'}]);
  outcome!.callback!();
  // Either outcome reports to the same handler, hence two calls.
  outcome!.onNothingOpened!();
  expect(handlers.onLaunchLinkDone).toHaveBeenCalledTimes(2);
});
