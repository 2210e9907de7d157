/*
 * Checks the queue in front of the navigator, the search for the deepest active route and the
 * screen view report built on that search. The navigator lives in a module variable and stays set,
 * so the first test must make its early requests before anything registers one.
 */
import {TavrRNFirebase} from '../native/firebase';
import {RNTracker} from '../native/screenTracker';
import {getActiveRouteName, logScreenNavigationForAnalytics, NavigationService} from './navigationService';
import {Navigation} from './routeNames';

test('what is asked for before the navigator stands is done in order afterwards', () => {
  NavigationService.reset(Navigation.BottomTab);
  // An empty list must not even be queued, or a fourth request would show up below.
  NavigationService.resetTo([]);
  NavigationService.navigate(Navigation.MyWallet);
  const dispatch = jest.fn();
  NavigationService.setTopLevelNavigator({dispatch});
  // Goes straight to the navigator, so it comes last only if registering has already emptied the
  // queue.
  NavigationService.pop();

  expect(dispatch.mock.calls.flat()).toEqual([
    {type: 'RESET_TO', payload: [{routeName: 'BottomTabNavigator', params: {}}]},
    {type: 'NAVIGATE', payload: {name: 'MyWallet', params: {}}},
    {type: 'POP', payload: {count: 1}},
  ]);
});

const explore = (name: string) => ({
  index: 1,
  routes: [{name: 'Home'}, {name: 'Explore', state: {index: 0, routes: [{name}]}}],
});

// Nested routes may sit under "state" or directly on the route. An empty inner list falls back to
// the outer name, here Home.
test.each([
  [undefined, null],
  [{index: 0, routes: [{name: 'Home', state: {index: 0, routes: []}}]}, 'Home'],
  [{index: 0, routes: [{routeName: 'App', index: 0, routes: [{routeName: 'Launch'}]}]}, 'Launch'],
  [explore('ExploreEvents'), 'ExploreEvents'],
])('case %#: the active route is %s', (state, expected) => expect(getActiveRouteName(state)).toBe(expected));

test('only a change of screen is reported as a screen view', () => {
  const event = jest.spyOn(TavrRNFirebase, 'logAnalyticsEvent').mockReturnValue();
  const view = jest.spyOn(RNTracker, 'trackScreenView').mockReturnValue();
  logScreenNavigationForAnalytics({prevState: explore('ExploreHome'), currentState: explore('ExploreHome')});
  // Without a state there is no current name, so nothing is reported.
  logScreenNavigationForAnalytics({prevState: explore('ExploreHome'), currentState: undefined});
  logScreenNavigationForAnalytics({
    prevState: explore('ExploreHome'),
    currentState: explore('ExploreEvents'),
  });

  expect(event.mock.calls).toEqual([
    [{name: 'screen_view', params: {screen_name: 'ExploreEvents', from_screen: 'ExploreHome'}}],
  ]);
  expect(view.mock.calls).toEqual([['ExploreEvents']]);
});
