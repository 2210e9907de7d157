// Child processes that end together with the script that started them, and free ports for them.
import {spawn} from 'node:child_process';
import net from 'node:net';

const running = new Set();

/** With all its own children. */
export function end(child) {
  try {
    process.kill(-child.pid, 'SIGTERM');
  } catch {
    // Already gone.
  }
}

/** Also when the script is interrupted. */
export function endAll() {
  running.forEach(end);
  running.clear();
}
process.on('exit', endAll);
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(0));

export function start(command, args, options = {}) {
  const child = spawn(command, args, {detached: true, stdio: ['ignore', 'pipe', 'pipe'], ...options});
  running.add(child);
  child.on('exit', () => running.delete(child));
  return child;
}

const isFree = port =>
  new Promise(resolve => {
    const probe = net.createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)));
  });

/** The first free port from this one on. */
export async function freePort(from) {
  for (let port = from; port < from + 200; port++) if (await isFree(port)) return port;
  throw new Error(`No free port between ${from} and ${from + 200}.`);
}

export async function waitUntilItAnswers(url, {child, seconds}) {
  const end = Date.now() + seconds * 1000;
  while (Date.now() < end && child.exitCode === null) {
    try {
      const answer = await fetch(url);
      if (answer.ok) return answer;
    } catch {
      // Not listening yet.
    }
    await new Promise(resolve => setTimeout(resolve, 150));
  }
  throw new Error(`${url} did not answer within ${seconds} seconds.`);
}
