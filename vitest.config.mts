import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

const fromHere = (path: string) => fileURLToPath(new URL(path, import.meta.url));

export default defineConfig({
  resolve: {
    // A facility of the phone that has a version for Node gives tests that one.
    extensions: ['.node.ts', '.ts', '.tsx', '.mjs', '.js', '.json'],
    alias: { deployment: fromHere('./app/settings/deployments/local.ts') },
  },
  test: {
    environment: 'node',
    include: ['app/**/*.test.ts', 'local-service/**/*.test.ts'],
    benchmark: { include: ['bench/**/*.bench.ts'] },
  },
});
