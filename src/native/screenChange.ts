let shown = '';

/** Phones tell screen readers by themselves that another screen is shown. */
export function followScreen(key: string): void {
  shown = key;
}

export const shownScreen = (): string => shown;
