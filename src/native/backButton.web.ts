// The hardware back button of a browser is the Escape key.
type BackPressHandler = () => boolean | null | undefined;

let handlers: BackPressHandler[] = [];

export const BackHandler = {
  /** One handler is held at most once. */
  addEventListener(_event: 'hardwareBackPress', handler: BackPressHandler) {
    if (!handlers.includes(handler)) handlers = [...handlers, handler];
    return {remove: () => void (handlers = handlers.filter(other => other !== handler))};
  },
  exitApp(): void {},
};

/** Newest handler first; the first that reports the press handled stops it. */
export const pressBack = (): boolean => handlers.toReversed().some(handler => handler() === true);
