import { buildEditorPage } from './editorPage.mjs';
import { installPackages, run } from './steps.mjs';

await installPackages();
await buildEditorPage();
const port = Number(process.env.PORT ?? 4000);
const page = process.env.DEV_PORT ?? '8081';
// The page comes from the bundler, with each change at once; what it asks for comes from the local service.
await Promise.race([
  run('node', ['--import', 'tsx', 'local-service/main.ts'], { env: { PORT: String(port) } }),
  run('expo', ['start', '--web', '--port', page], {
    env: {
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_PUBLIC_LOCAL_SERVICE: `localhost:${port}`,
      EXPO_PUBLIC_LOCAL_OUTSIDE: `localhost:${port + 1}`,
    },
  }),
]);
process.exit();
