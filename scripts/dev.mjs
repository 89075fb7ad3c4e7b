import { installPackages, run } from './steps.mjs';

await installPackages();
// The page comes from the bundler, with each change at once; what it asks for comes from the local service.
await Promise.race([
  run('tsx', ['local-service/main.ts']),
  run('expo', ['start', '--web', '--port', process.env.DEV_PORT ?? '8081'], { env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' } }),
]);
process.exit();
