import { bundle } from './bundles.mjs';
import { installPackages } from './steps.mjs';

const platform = process.argv[2];
if (platform !== 'web' && platform !== 'android') {
  console.error('Usage: node scripts/bundle.mjs web|android');
  process.exit(1);
}
await installPackages();
process.exitCode = (await bundle(platform)).code;
