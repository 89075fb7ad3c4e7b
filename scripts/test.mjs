/*
 * Runs all checks of the project and sums them up. Type checks, lint and bundles go side by side,
 * then the unit tests, then the journeys through the clients that could be built. Each step adds
 * its name to `failed` instead of stopping the rest, and that list decides the exit code. The
 * counts come from the reports that the runners write.
 */
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { bundle } from './bundles.mjs';
import { installChromium } from './installChromium.mjs';
import { installPackages, root, run } from './steps.mjs';

const started = Date.now();
const reports = { unit: 'test-results/unit.json', journeys: 'test-results/journeys.json' };

await installPackages();
await installChromium();
// Reports of an earlier run would otherwise be counted when a runner writes none.
rmSync(join(root, 'test-results'), { recursive: true, force: true });

const failed = [];
/**
 * `work` is a promise that is already under way, so steps passed together run together. The
 * Android bundle's seconds therefore include its wait for the browser's.
 */
async function step(name, work) {
  const start = Date.now();
  const { code, output } = await work;
  const seconds = ((Date.now() - start) / 1000).toFixed(0);
  if (output) console.log(`\n── ${name} ──\n${output.trim()}`);
  console.log(`${code === 0 ? '✓' : '✗'} ${name} (${seconds} s)`);
  if (code !== 0) failed.push(name);
}

const quiet = { quiet: true };
const webBundle = bundle('web', quiet);
await Promise.all([
  step('types', run('tsc', ['--noEmit'], quiet)),
  step("the editor page's types", run('tsc', ['--noEmit', '--project', 'editor-page'], quiet)),
  step('lint', run('eslint', ['.'], quiet)),
  step('browser bundle', webBundle),
  // Both at once would build the same modules twice.
  step('Android bundle', webBundle.then(() => bundle('android', quiet))),
]);
// Tests that wait for something need the machine to themselves: each runner takes all of it.
await step('unit tests', run('vitest', ['run', '--reporter=default', '--reporter=json', `--outputFile.json=${reports.unit}`]));
// Without a client there is nothing to walk through.
const clients = [['browser', 'browser bundle'], ['phone', 'Android bundle']].filter(([, bundle]) => !failed.includes(bundle));
// Not quiet, so Playwright writes straight to the terminal and `step` has no output to repeat.
if (clients.length > 0) await step('journeys', run('playwright', ['test', ...clients.map(([name]) => `--project=${name}`)]));

const unit = countUnit(readReport(reports.unit));
const journeys = countJourneys(readReport(reports.journeys));
console.log(`\n${((Date.now() - started) / 1000).toFixed(0)} s${failed.length > 0 ? `; failed: ${failed.join(', ')}` : ''}`);
console.log(`${unit.passed + journeys.passed} passed, ${unit.failed + journeys.failed} failed`);
process.exitCode = failed.length > 0 ? 1 : 0;

/** A runner that broke down leaves none; its exit code tells of that. */
function readReport(path) {
  try {
    return JSON.parse(readFileSync(join(root, path), 'utf8'));
  } catch {
    return {};
  }
}

function countUnit({ numPassedTests = 0, numFailedTests = 0 }) {
  return { passed: numPassedTests, failed: numFailedTests };
}

/**
 * A flaky journey failed at first and passed when retried, so it counts as passed. Without a
 * report everything is 0.
 */
function countJourneys({ stats: { expected = 0, flaky = 0, unexpected = 0 } = {} }) {
  return { passed: expected + flaky, failed: unexpected };
}
