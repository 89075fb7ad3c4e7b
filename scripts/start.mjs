/*
 * Starts the local service with the web client, installing packages and building first where
 * needed. A failed build prints its output and ends the command.
 */
import { bundle, isBuilt } from './bundles.mjs';
import { clientDir, installPackages, run } from './steps.mjs';

await installPackages();
if (!isBuilt('web')) {
  console.log('Building the client…');
  const { code, output } = await bundle('web', { quiet: true });
  if (code !== 0) {
    console.error(output);
    process.exit(code);
  }
}
process.exitCode = (await run('node', ['--import', 'tsx', 'local-service/main.ts'], { env: { CLIENT_DIR: clientDir } })).code;
