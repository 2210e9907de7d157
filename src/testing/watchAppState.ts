import {act} from '@testing-library/react-native';
import {AppState} from 'react-native';

/** Call it before the app is opened. What it gives leaves the app for another one, and comes back. */
export function watchAppState(): () => Promise<void> {
  const listen = jest.spyOn(AppState, 'addEventListener');
  return async () => {
    for (const state of ['background', 'active'] as const)
      await act(async () => listen.mock.calls.forEach(([event, tell]) => event === 'change' && tell(state)));
  };
}
