/*
 * Leaves a page open while the sandbox's clock moves on a day, and checks that coming back to the
 * app makes the page ask its question again. Each row gives a route, the request path to count
 * and, where needed, the press that opens the right tab. The count has to settle first, so that a
 * rise after the clock has moved can only come from the new day.
 */
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {AppState, type AppStateStatus} from 'react-native';
import {Navigation, type RouteName} from '../core/routeNames';
import {renderApp} from '../testing/renderApp';
import {fetchActivitySummary} from './activitySummary';

const DAY_MS = 24 * 60 * 60_000;

test.each<{page: string; at: RouteName; path: string; open?: () => Promise<void>}>([
  {page: 'the activity history', at: Navigation.ActivityHistory, path: 'step-history'},
  {
    page: 'the week’s challenges',
    at: Navigation.ActivityChallengeProgress,
    path: 'activity-dashboard/challenge-progress',
    open: async () => fireEvent.press(await screen.findByTestId('activity-challenges')),
  },
  {page: 'the health declaration', at: Navigation.HealthDeclaration, path: 'users/health-declaration'},
])('$page, left open overnight, speaks of the new day', async ({at, path, open}) => {
  const listen = jest.mocked(AppState.addEventListener);
  // Cleared before the render, so that the recorded calls are those of this app's own listeners.
  listen.mockClear();
  const {timesAsked, world} = await renderApp({as: 'amara', at});
  await open?.();
  await waitFor(() => expect(timesAsked(path)).toBeGreaterThan(0));
  const change = (state: AppStateStatus) =>
    act(() => listen.mock.calls.forEach(([event, tell]) => event === 'change' && tell(state)));
  const leaveAndReturn = async () => {
    change('background');
    change('active');
    // Whatever the return asks for goes out before a later question is answered.
    await act(fetchActivitySummary);
  };
  let asked = 0;
  // The start's own questions may still be on their way.
  await waitFor(async () => {
    asked = timesAsked(path);
    await leaveAndReturn();
    expect(timesAsked(path)).toBe(asked);
  });

  world.ahead += DAY_MS;
  await leaveAndReturn();
  await waitFor(() => expect(timesAsked(path)).toBeGreaterThan(asked));
});
