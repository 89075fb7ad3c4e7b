import { test as base, type Page } from '@playwright/test';
import { startLocalService, type LocalService } from '../local-service';

export { expect } from '@playwright/test';

/** Every test has a service of its own, so that what one changes there can't disturb another. */
export const test = base.extend<{ service: LocalService }>({
  service: async ({}, use) => {
    const service = await startLocalService({ port: 0, clientDir: 'dist/web' });
    await use(service);
    await service.stop();
  },
  page: async ({ page, browser }, use) => {
    await use(page);
    // The pages of others whom the test let in would go on working.
    for (const context of browser.contexts()) if (context !== page.context()) await context.close();
  },
  baseURL: async ({ service }, use) => use(service.url),
});

/** Opens the client as one of the sample people. */
export const openAs = (page: Page, personId: string) => page.goto(`/start-as/${personId}`);
