// The system's own dialogs and sheets: they stand in `device.dialogs` until somebody answers.
import type {Device} from '../types';
import type {Answers} from './answering';

interface Question {
  title?: string | null;
  message?: string | null;
  /** What each button does, in the order of the dialog. */
  buttons: [label: string, press: () => void][];
}

/** Shows a dialog. */
export function ask(device: Device, {title, message, buttons}: Question): void {
  // Named, because `answer` needs the dialog itself to find its place in `device.dialogs` and to
  // list its labels in the error.
  const dialog: Device['dialogs'][number] = {
    title: title ?? '',
    message: message ?? undefined,
    buttons: buttons.map(([label]) => label),
    // Buttons are found by their exact label, the first one if two are alike. An unknown label
    // throws and leaves the dialog standing.
    answer(label) {
      const button = buttons.find(([own]) => own === label);
      if (!button) throw new Error(`No button "${label}", but ${dialog.buttons.join(', ')}`);
      // Taken away before the button acts, so that whatever the press opens, such as a second
      // dialog, doesn't stand beside the answered one.
      device.dialogs.splice(device.dialogs.indexOf(dialog), 1);
      device.run(button[1]);
    },
  };
  device.dialogs.push(dialog);
}

interface AndroidDialog {
  title?: string;
  message?: string;
  buttonPositive?: string;
  buttonNegative?: string;
  buttonNeutral?: string;
}

/** `[{0: 'Cancel'}, {1: 'OK'}]` */
interface IphoneAlert {
  title?: string;
  message?: string;
  buttons?: Record<string, string>[];
}

export function dialogModules(device: Device): Answers {
  // The same numbers go out through `getConstants` and come back in `onAction`; the app compares
  // the two to learn which button was pressed.
  const keys = {buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3} as const;
  // Leaves out what is null or empty: a message 'Hi' without an address is kept as 'Hi', with no
  // space after it.
  const share = (content: {message?: string | null; url?: string | null}) =>
    device.shared.push([content.message, content.url].filter(Boolean).join(' '));
  return {
    DialogManagerAndroid: {
      getConstants: () => ({buttonClicked: 'buttonClicked', dismissed: 'dismissed', ...keys}),
      showAlert(dialog: AndroidDialog, _onError: unknown, onAction: (action: string, key?: number) => void) {
        // Sets the order of the buttons in the dialog; those without a label are left out.
        // Positive 'OK' and negative 'Cancel' become ['Cancel', 'OK'], and pressing 'OK' calls
        // `onAction('buttonClicked', -1)`.
        const order = ['buttonNeutral', 'buttonNegative', 'buttonPositive'] as const;
        const buttons = order.flatMap(key => {
          const label = dialog[key];
          return label ? [[label, () => onAction('buttonClicked', keys[key])] as [string, () => void]] : [];
        });
        ask(device, {...dialog, buttons});
      },
    },
    AlertManager: {
      alertWithArgs({buttons = [], ...alert}: IphoneAlert, answer: (id: number, text: string) => void) {
        // Each record maps an id to its label, so `[{0: 'Cancel'}, {1: 'OK'}]` becomes `[['0',
        // 'Cancel'], ['1', 'OK']]`. The keys are strings, hence `Number(id)` below: pressing 'OK'
        // answers with 1.
        const named = buttons.flatMap(button => Object.entries(button));
        // Without any button the phone adds its own.
        const shown: [string, string][] = named.length ? named : [['0', 'OK']];
        ask(device, {...alert, buttons: shown.map(([id, label]) => [label, () => answer(Number(id), '')])});
      },
    },
    ActionSheetManager: {
      getConstants: () => ({}),
      showActionSheetWithOptions(
        {options, ...sheet}: {title?: string; message?: string; options: string[]},
        answer: (index: number) => void,
      ) {
        // The app is told the position in its own `options`, so these must keep their order and
        // none may be left out.
        ask(device, {...sheet, buttons: options.map((label, index) => [label, () => answer(index)])});
      },
      // Opens no dialog to answer: the content is noted in `device.shared` and the app hears at
      // once that sharing is done.
      showShareActionSheetWithOptions(
        content: {message?: string; url?: string},
        _onError: unknown,
        onShared: (isDone: boolean, activity: string) => void,
      ) {
        share(content);
        onShared(true, 'com.apple.UIKit.activity.Message');
      },
      dismissActionSheet: () => undefined,
    },
    ShareModule: {
      getConstants: () => ({}),
      async share(content: {message?: string}) {
        share(content);
        return {action: 'sharedAction'};
      },
    },
    ToastAndroid: {
      getConstants: () => ({SHORT: 0, LONG: 1, TOP: 49, BOTTOM: 81, CENTER: 17}),
      show: () => undefined,
      showWithGravity: () => undefined,
      showWithGravityAndOffset: () => undefined,
    },
  };
}
