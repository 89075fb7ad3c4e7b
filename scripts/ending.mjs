// Whoever ends a command ends what it has started.
import { spawnSync } from 'node:child_process';
import { setInterval } from 'node:timers';

const running = new Set();

export function endWithCommand(child) {
  running.add(child);
  child.on('close', () => running.delete(child));
}

function end(signal) {
  for (const child of running) child.kill(signal);
  process.exit(1);
}

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => end(signal));
// npm doesn't pass on all of them, nor do the shells in which it runs a command. But it ends itself.
if (process.env.npm_lifecycle_event) {
  const npm = findNpm();
  setInterval(() => isGone(npm) && end('SIGTERM'), 500).unref();
}

function findNpm() {
  const { stdout } = spawnSync('ps', ['-o', 'ppid=,args=', '-p', String(process.ppid)], { encoding: 'utf8' });
  const [, aboveShell] = /^ *(\d+) \S*sh -c /.exec(stdout ?? '') ?? [];
  return Number(aboveShell ?? process.ppid);
}

function isGone(pid) {
  try {
    return !process.kill(pid, 0);
  } catch ({ code }) {
    return code === 'ESRCH';
  }
}
