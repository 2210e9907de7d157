import {waitFor} from '@testing-library/react-native';
import {Alert} from '../native/alert';

/** Call it before the alert opens. What it gives presses a button of the alert that is open. */
export function watchAlerts(): (button: string) => Promise<void> {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  return async text => {
    await waitFor(() => expect(alert).toHaveBeenCalled());
    const [title, , buttons = []] = alert.mock.lastCall ?? [];
    const button = buttons.find(one => one.text === text);
    if (!button) throw new Error(`"${title}" has no button "${text}"`);
    alert.mockClear();
    button.onPress?.();
  };
}
