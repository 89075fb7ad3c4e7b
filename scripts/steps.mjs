// What the commands share. Node alone runs them, since they also install everything else.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, lstatSync, readdirSync, readFileSync, realpathSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { endWithCommand } from './ending.mjs';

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
    endWithCommand(child);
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

/** Changes with the texts, and with what is in the files. */
export function digestOf(texts, files) {
  const hash = createHash('sha256').update(texts.join('\n'));
  for (const file of files) hash.update(`${file}\n`).update(readFileSync(join(root, file)));
  return hash.digest('hex');
}

export async function installPackages() {
  if (hasPackages()) return;
  if (lstatSync(packages, { throwIfNoEntry: false })?.isSymbolicLink()) {
    // Installing would empty the folder that it leads to, which is another checkout's.
    const target = existsSync(packages) ? realpathSync(packages) : 'nowhere';
    console.error(`node_modules leads to ${target}, which doesn't hold the packages that are needed here. Remove the link to install them.`);
    process.exit(1);
  }
  console.log('Installing packages…');
  await runOrExit('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
}

const packages = join(root, 'node_modules');
const patchesNote = join(packages, '.patches');
const digestOfPatches = () => digestOf([], readdirSync(join(root, 'patches')).sort().map((name) => `patches/${name}`));

/** Patches are applied by installing, and change no version. */
export const notePatches = () => writeFileSync(patchesNote, digestOfPatches());

/** Whether what npm noted as installed is what the project asks for. What is optional may be meant for other machines. */
function hasPackages() {
  const installed = join(packages, '.package-lock.json');
  if (!existsSync(installed) || !existsSync(patchesNote)) return false;
  if (readFileSync(patchesNote, 'utf8') !== digestOfPatches()) return false;
  const packagesIn = (file) => JSON.parse(readFileSync(file, 'utf8')).packages;
  const present = packagesIn(installed);
  return Object.entries(packagesIn(join(root, 'package-lock.json'))).every(
    ([path, { version, optional, devOptional }]) => path === '' || optional || devOptional || present[path]?.version === version,
  );
}
