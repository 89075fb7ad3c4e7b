// Apart from the other steps: newer versions of Node load no module both for Playwright's settings and for a test.
import { findChromium } from './chromium.mjs';
import { runOrExit } from './steps.mjs';

/** What walks through the client, or measures it, needs a browser. */
export async function installChromium() {
  if (findChromium()) return;
  if (process.getuid?.() !== 0) {
    console.error('Chromium is needed: install it, or name the program in CHROMIUM.');
    process.exit(1);
  }
  console.log('Installing Chromium…');
  await runOrExit('apt-get', ['update', '-qq'], { quiet: true });
  await runOrExit('apt-get', ['install', '-qq', '-y', '--no-install-recommends', 'chromium'], {
    quiet: true,
    env: { DEBIAN_FRONTEND: 'noninteractive' },
  });
}
