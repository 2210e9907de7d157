/** Runs the operation once, `wait` milliseconds after the last call of a burst, with that call's arguments. */
export function debounce<Args extends unknown[]>(operation: (...args: Args) => void, wait: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (...args: Args): void => {
    clearTimeout(timer);
    timer = setTimeout(() => operation(...args), wait);
  };
}
