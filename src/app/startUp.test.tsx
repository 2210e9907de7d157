import {act, screen} from '@testing-library/react-native';
import {AppState, type AppStateStatus} from 'react-native';
import {AuthorizedHttpClient} from '../api/httpClient';
import {renderApp} from '../testing/renderApp';

test('what is on its way when the app is left is asked for again, and not because of a notice of the phone', async () => {
  const listen = jest.mocked(AppState.addEventListener).mockClear();
  const {timesAsked} = await renderApp({as: 'amara'});
  await screen.findByText('1,250');
  const change = (state: AppStateStatus) => {
    for (const [event, tell] of listen.mock.calls) if (event === 'change') tell(state);
  };
  for (const [state, times] of [['inactive', 1] as const, ['background', 3] as const]) {
    const answer = new AuthorizedHttpClient().get('/server-time');
    act(() => [state, 'active' as const].forEach(change));
    await answer;
    expect(timesAsked('server-time')).toBe(times);
  }
});
