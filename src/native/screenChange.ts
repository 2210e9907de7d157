/** Phones tell screen readers by themselves that another screen is shown. */
export function followScreen(_key: string): void {}
