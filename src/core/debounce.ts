/** Runs the operation once, `wait` milliseconds after the last call of a burst, with that call's arguments. */
export function debounce<Args extends unknown[]>(operation: (...args: Args) => void, wait: number) {
  let pending: {args: Args; timer: ReturnType<typeof setTimeout>} | undefined;
  /** Runs at once what waits. */
  const flush = () => {
    if (!pending) return;
    const {args, timer} = pending;
    clearTimeout(timer);
    pending = undefined;
    operation(...args);
  };
  const call = (...args: Args): void => {
    clearTimeout(pending?.timer);
    pending = {args, timer: setTimeout(flush, wait)};
  };
  return Object.assign(call, {flush});
}
