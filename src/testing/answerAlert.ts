import {waitFor} from '@testing-library/react-native';
import {Alert} from '../native/alert';

/** Call it before the alert opens. What it gives presses a button as soon as an open alert has it. */
export function watchAlerts(): (button: string) => Promise<void> {
  const open: Parameters<typeof Alert.alert>[] = [];
  jest.spyOn(Alert, 'alert').mockImplementation((...alert) => void open.push(alert));
  return async text => {
    // Another alert may have come over the one that is meant.
    const press = await waitFor(() => {
      for (const alert of open) {
        const button = alert[2]?.find(one => one.text === text);
        if (button) return () => (open.splice(open.indexOf(alert), 1), button.onPress?.());
      }
      throw new Error(`No alert has a button "${text}". Open: ${open.map(([title]) => title).join(', ')}`);
    });
    press();
  };
}
