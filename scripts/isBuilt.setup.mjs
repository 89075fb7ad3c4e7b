/*
 * Fails with the build command to run when the bundle of the project's platform no longer matches
 * its sources.
 */
import { test } from '@playwright/test';
import { isBuilt } from './bundles.mjs';

test('the client is the one that the sources make', () => {
  const { platform } = test.info().project.metadata;
  if (isBuilt(platform)) return;
  throw new Error(`The client has changed since it was built. Build it: npm run bundle:${platform}. To walk through the old one, add --no-deps.`);
});
