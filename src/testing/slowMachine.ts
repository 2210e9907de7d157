// `SLOW=1 npx jest <folder>`: a machine so busy that what the app draws by itself, and what its back end answers,
// comes late, each time by another while. A test that looks too soon fails here, and not once in a month.
import type {AxiosAdapter} from 'axios';
import type * as Sandbox from '../../sandbox/serve/inProcess';

const {setTimeout: wait, setImmediate: soon} = globalThis;
const LONGEST_MS = 120;

const later = (go: () => void) => (Math.random() < 0.5 ? soon(go) : wait(go, Math.random() * LONGEST_MS));
/** A test that moves the clock itself says what comes when. */
const isClockHeld = () => globalThis.setTimeout !== wait;

// React takes the function by which it comes back to its work when it is loaded.
jest.doMock('scheduler', () => {
  globalThis.setImmediate = later as unknown as typeof setImmediate;
  try {
    return jest.requireActual('scheduler');
  } finally {
    globalThis.setImmediate = soon;
  }
});

jest.doMock('../../sandbox/serve/inProcess', () => {
  const sandbox = jest.requireActual<typeof Sandbox>('../../sandbox/serve/inProcess');
  return {
    ...sandbox,
    useSandbox(world: Parameters<typeof Sandbox.useSandbox>[0]) {
      sandbox.useSandbox(world);
      const {defaults} = require('axios') as typeof import('axios').default;
      const answer = defaults.adapter as AxiosAdapter;
      defaults.adapter = config =>
        isClockHeld()
          ? answer(config)
          : answer(config).finally(() => new Promise<void>(resolve => void later(resolve)));
    },
  };
});
