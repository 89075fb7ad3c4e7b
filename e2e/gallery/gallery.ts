import { execFile } from 'node:child_process';
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { test as base, type Route } from '@playwright/test';
import { startLocalService, type LocalService } from '../../local-service';
import { drawingAt } from './drawings';

const ADDRESS = 'http://gallery.test/';
const root = join(__dirname, '../..');
// Test files run side by side: one would find the page gone while another builds it.
const folder = join(root, 'dist/gallery', process.env.TEST_PARALLEL_INDEX ?? '0');
const document = `<!doctype html><html lang="vi"><head></head><title>Gallery</title>
  <style>html, body, #root { height: 100%; margin: 0 } #root { display: flex }</style>
  <div id="root"></div><script src="index.js"></script></html>`;

interface Gallery {
  openGallery: (options?: string) => Promise<void>;
  /** On the address of a local service, which a page of an invented host may not call. */
  openServedGallery: (options: string) => Promise<void>;
  service: LocalService;
}

function sendFile(route: Route, otherwise: () => Promise<void>): Promise<void> {
  const path = decodeURIComponent(new URL(route.request().url()).pathname);
  const drawing = drawingAt(path);
  if (drawing) return route.fulfill({ contentType: 'image/svg+xml', body: drawing });
  const file = join(folder, path);
  if (file === `${folder}/`) return route.fulfill({ contentType: 'text/html', body: document });
  return existsSync(file) ? route.fulfill({ path: file }) : otherwise();
}

/** Opens the page of all shared widgets, which has a bundle of its own and needs no service. */
export const test = base.extend<Gallery, { builtGallery: void }>({
  builtGallery: [
    async ({}, use) => {
      mkdirSync(folder, { recursive: true });
      const files = ['--entry-file', 'e2e/gallery/index.tsx', '--bundle-output', join(folder, 'index.js'), '--assets-dest', folder];
      await promisify(execFile)('npx', ['expo', 'export:embed', '--platform', 'web', '--dev', 'false', ...files], {
        cwd: root,
        env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
      });
      await use();
    },
    { scope: 'worker', timeout: 180_000 },
  ],
  openGallery: async ({ page, builtGallery: _ }, use) => {
    await page.route(`${ADDRESS}**`, (route) => sendFile(route, () => route.fulfill({ status: 404 })));
    await use(async (options = '') => void (await page.goto(`${ADDRESS}?${options}`)));
  },
  service: async ({ builtGallery: _ }, use) => {
    const service = await startLocalService({ port: 0, clientDir: folder });
    await use(service);
    await service.stop();
  },
  openServedGallery: async ({ page, service }, use) => {
    writeFileSync(join(folder, 'index.html'), document);
    // The page itself comes from the service: one that a test makes up may not call this machine either.
    await page.route(`${service.url}/**`, (route) => (route.request().isNavigationRequest() ? route.continue() : sendFile(route, () => route.continue())));
    await use(async (options) => void (await page.goto(`${service.url}/?${options}`)));
  },
});
