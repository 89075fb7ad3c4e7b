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
    include: ['app/**/*.test.ts', 'editor-page/**/*.test.ts', 'local-service/**/*.test.ts'],
    // Many tests start whole clients with their service, side by side.
    hookTimeout: 60_000,
    testTimeout: 30_000,
    // Those that run side by side mostly wait.
    maxConcurrency: 20,
    retry: process.env.CI ? 1 : 0,
    expect: { poll: { timeout: 12_000 } },
  },
});
