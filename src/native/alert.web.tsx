import type {AlertButton, AlertOptions} from 'react-native';

export interface AlertRequest {
  id: number;
  title: string;
  message?: string;
  buttons: AlertButton[];
  options: AlertOptions;
}

let newestId = 0;
let waiting: AlertRequest[] = [];
const watchers = new Set<() => void>();

function replace(next: AlertRequest[]): void {
  waiting = next;
  watchers.forEach(watcher => watcher());
}

/** What the alert itself offers to those who want nothing: "Cancel", or its only button. */
export const wayOutOf = ({buttons}: AlertRequest): AlertButton | undefined =>
  buttons.find(({style}) => style === 'cancel') ?? (buttons[1] ? undefined : buttons[0]);

/** Alerts queue up; the system host draws the first one. */
export const alertQueue = {
  first: (): AlertRequest | undefined => waiting[0],
  watch(watcher: () => void) {
    watchers.add(watcher);
    return () => void watchers.delete(watcher);
  },

  /** Closes the alert first, so that the button's action may show another. */
  choose(alert: AlertRequest, button?: AlertButton): void {
    replace(waiting.filter(other => other !== alert));
    button?.onPress?.();
  },
  /** A tap beside the alert. Only alerts that allow it close. */
  dismiss(alert: AlertRequest): void {
    if (!alert.options.cancelable) return;
    alertQueue.choose(alert);
    alert.options.onDismiss?.();
  },
  /** The Escape key also stands for the alert's way out. */
  escape(alert: AlertRequest): void {
    const wayOut = wayOutOf(alert);
    if (alert.options.cancelable) alertQueue.dismiss(alert);
    else if (wayOut) alertQueue.choose(alert, wayOut);
  },
};

export const Alert = {
  alert(title: string, message?: string, buttons: AlertButton[] = [], options: AlertOptions = {}): void {
    const id = ++newestId;
    replace([...waiting, {id, title, message, buttons: buttons.length ? buttons : [{text: 'OK'}], options}]);
  },
};
