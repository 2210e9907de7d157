// Runs in the app's page before the app does. The page's clock is as far ahead as the sandbox's, also
// when the device panel moves it: the page then acts like a phone that lay asleep meanwhile.
const RealDate = Date;
let ahead = 0;
const now = () => RealDate.now() + ahead;

globalThis.Date = new Proxy(RealDate, {
  construct: (date, inputs, made) => Reflect.construct(date, inputs.length ? inputs : [now()], made),
  apply: () => new RealDate(now()).toString(),
  get: (date, name) => (name === 'now' ? now : Reflect.get(date, name)),
});
RealDate.prototype.constructor = Date;

// What waits becomes due when its time has gone by.
const waiting = new Map();
const wait = setTimeout;
const stopWaiting = clearTimeout;
globalThis.setTimeout = (callback, delay = 0, ...inputs) => {
  const run = () => {
    waiting.delete(id);
    callback(...inputs);
  };
  const id = wait(run, delay);
  waiting.set(id, {due: now() + Number(delay), run});
  return id;
};
globalThis.clearTimeout = id => {
  waiting.delete(id);
  stopWaiting(id);
};

const show = visibility => {
  if (visibility) Object.defineProperty(document, 'visibilityState', {value: visibility, configurable: true});
  else delete document.visibilityState;
  document.dispatchEvent(new Event('visibilitychange'));
};

globalThis.__TAVR_MOVE_CLOCK__ = newAhead => {
  if (newAhead === ahead) return;
  show('hidden');
  ahead = newAhead;
  for (const [id, {due, run}] of [...waiting].sort(([, one], [, other]) => one.due - other.due)) {
    if (due > now()) break;
    stopWaiting(id);
    run();
  }
  show();
};
