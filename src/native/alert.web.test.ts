import type {AlertButton, AlertOptions} from 'react-native';
import {Alert, alertQueue} from './alert.web';

const cancel: AlertButton = {text: 'Cancel', style: 'cancel'};
const proceed: AlertButton = {text: 'Proceed'};
const later: AlertButton = {text: 'Later'};

test.each<{name: string; buttons?: AlertButton[]; options?: AlertOptions; outcome: string}>([
  {name: 'the only button', buttons: [proceed], outcome: 'Proceed'},
  {name: 'the cancel button', buttons: [proceed, cancel], outcome: 'Cancel'},
  {name: 'nothing where a choice has to be made', buttons: [proceed, later], outcome: 'stays'},
  {
    name: 'a tap beside the alert',
    buttons: [proceed, cancel],
    options: {cancelable: true},
    outcome: 'dismissed',
  },
  {name: 'the button that an alert without buttons gets', outcome: 'closed'},
])('Escape stands for $name', ({buttons, options, outcome}) => {
  const happened: string[] = [];
  const noted = buttons?.map(button => ({...button, onPress: () => void happened.push(button.text!)}));
  Alert.alert('Important', undefined, noted, {...options, onDismiss: () => void happened.push('dismissed')});
  alertQueue.escape(alertQueue.first()!);

  const isOpen = !!alertQueue.first();
  expect(isOpen ? 'stays' : (happened[0] ?? 'closed')).toBe(outcome);
  expect(happened.length).toBeLessThanOrEqual(1);
  if (isOpen) alertQueue.choose(alertQueue.first()!);
});
