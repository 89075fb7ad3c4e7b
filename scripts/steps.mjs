// What the commands share. Node alone runs them, since they also install everything else.
import { spawn } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));
export const clientDir = join(root, 'dist/web');

const onWindows = process.platform === 'win32';

/** Runs a program with the project's own tools in reach. Resolves to its exit code and, when `quiet`, its output. */
export function run(command, args = [], { env = {}, quiet = false } = {}) {
  const path = [join(root, 'node_modules/.bin'), process.env.PATH].join(delimiter);
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd: root,
      env: { ...process.env, PATH: path, ...env },
      stdio: quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
      shell: onWindows,
    });
    let output = '';
    child.stdout?.on('data', (text) => (output += text));
    child.stderr?.on('data', (text) => (output += text));
    child.on('error', (error) => resolve({ code: 1, output: `${command}: ${error.message}` }));
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });
}

export async function runOrExit(command, args, options) {
  const { code, output } = await run(command, args, options);
  if (code === 0) return;
  if (output) console.error(output);
  process.exit(code);
}

export async function installPackages() {
  if (hasPackages()) return;
  console.log('Installing packages…');
  await runOrExit('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
}

/** Whether what npm noted as installed is what the project asks for. What is optional may be meant for other machines. */
function hasPackages() {
  const installed = join(root, 'node_modules/.package-lock.json');
  if (!existsSync(installed)) return false;
  // Patches are applied by installing, and change no version.
  const patches = readdirSync(join(root, 'patches')).map((name) => join(root, 'patches', name));
  if (patches.some((patch) => statSync(patch).mtimeMs > statSync(installed).mtimeMs)) return false;
  const packagesIn = (file) => JSON.parse(readFileSync(file, 'utf8')).packages;
  const present = packagesIn(installed);
  return Object.entries(packagesIn(join(root, 'package-lock.json'))).every(
    ([path, { version, optional, devOptional }]) => path === '' || optional || devOptional || present[path]?.version === version,
  );
}
