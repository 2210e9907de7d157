// The sandbox as a process that starts anew whenever one of its files is edited. Its addresses stay, and
// whoever is logged in still is.
import {once} from 'node:events';
import {watch} from 'node:fs';
import path from 'node:path';
import {root} from './install.mjs';
import {start} from './processes.mjs';

const SETTLE_MS = 150;

/** Gives the sandbox's addresses and people; fails when it doesn't start. */
export async function runSandbox(args, log) {
  let child;
  let kept;

  async function launch(more = []) {
    child = start(process.execPath, ['--import', 'tsx', 'sandbox/server.ts', ...args, ...more], {
      cwd: root,
      stdio: ['ignore', 'pipe', 'pipe', 'ipc'],
      serialization: 'advanced',
    });
    child.stderr.on('data', log);
    if (kept) child.send(kept);
    return JSON.parse(await firstLineOf(child));
  }

  async function handOver() {
    if (child.exitCode !== null || child.signalCode !== null) return;
    const ended = once(child, 'exit');
    child.once('message', message => (kept = message));
    child.send('hand over');
    await ended;
  }

  const ready = await launch();
  const ports = ['--api-port', new URL(ready.api).port, '--app-port', new URL(ready.app).port];
  const startAnew = async () => {
    await handOver();
    await launch([...ports, ...(kept ? ['--resume'] : [])]);
    log('The sandbox runs with your changes.\n');
  };

  let timer;
  let last = Promise.resolve();
  watch(path.join(root, 'sandbox'), {recursive: true}, (_event, file) => {
    // The panel's own files are read whenever somebody asks for them.
    if (!/(?<!\.test)\.ts$/.test(file ?? '')) return;
    clearTimeout(timer);
    timer = setTimeout(() => {
      last = last.then(startAnew).catch(() => log('The sandbox waits for the next change.\n'));
    }, SETTLE_MS);
  });
  return ready;
}

function firstLineOf(child) {
  return new Promise((resolve, reject) => {
    let text = '';
    child.stdout.on('data', part => {
      text += part;
      if (text.includes('\n')) resolve(text.slice(0, text.indexOf('\n')));
    });
    child.on('exit', () => reject(new Error('The sandbox did not start.')));
  });
}
