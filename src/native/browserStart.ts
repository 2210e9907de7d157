/** On phones the native side starts the app by its registered name. */
export function startInBrowser(_name: string): void {}
