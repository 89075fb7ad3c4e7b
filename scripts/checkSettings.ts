import { existsSync } from 'node:fs';
import { missingSettings } from '../app/settings/missingSettings';
import type { Deployment } from '../app/settings/types';

void check(process.env.DEPLOYMENT || 'local');

/** A missing setting stops the build here, not the finished client on somebody's phone. */
async function check(name: string) {
  const file = new URL(`../app/settings/deployments/${name}.ts`, import.meta.url);
  if (!existsSync(file)) return fail(`There is no deployment "${name}": app/settings/deployments/${name}.ts`);
  const { default: deployment } = (await import(file.href)) as { default: Partial<Deployment> };
  const missing = missingSettings(deployment);
  if (missing.length > 0) fail(`Settings missing in deployment "${name}":\n  ${missing.join('\n  ')}`);
}

function fail(message: string) {
  console.error(message);
  process.exitCode = 1;
}
