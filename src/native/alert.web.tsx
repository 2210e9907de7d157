import type {AlertButton, AlertOptions} from 'react-native';

export interface AlertRequest {
  title: string;
  message?: string;
  buttons: AlertButton[];
  options: AlertOptions;
}

let waiting: AlertRequest[] = [];
const watchers = new Set<() => void>();

function replace(next: AlertRequest[]): void {
  waiting = next;
  watchers.forEach(watcher => watcher());
}

/** Alerts queue up; the system host draws the first one. */
export const alertQueue = {
  first: (): AlertRequest | undefined => waiting[0],
  removeFirst: (): void => replace(waiting.slice(1)),
  watch(watcher: () => void) {
    watchers.add(watcher);
    return () => void watchers.delete(watcher);
  },
};

export const Alert = {
  alert(
    title: string,
    message?: string,
    buttons: AlertButton[] = [{text: 'OK'}],
    options: AlertOptions = {},
  ): void {
    replace([...waiting, {title, message, buttons: buttons.length ? buttons : [{text: 'OK'}], options}]);
  },
};
