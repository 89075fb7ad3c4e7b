import { test as base, type Page } from '@playwright/test';
import { startLocalService, type LocalService } from '../local-service';

export { expect } from '@playwright/test';

/** Every worker has a service of its own, so that what one test changes there can't disturb another's page. */
export const test = base.extend<object, { service: LocalService }>({
  service: [
    async ({}, use) => {
      const service = await startLocalService({ port: 0, clientDir: 'dist/web' });
      await use(service);
      await service.stop();
    },
    { scope: 'worker' },
  ],
  page: async ({ page, browser, service }, use) => {
    service.requests.length = 0;
    await use(page);
    // Others whom the test let in would stay connected to the service.
    for (const context of browser.contexts()) if (context !== page.context()) await context.close();
  },
  baseURL: async ({ service }, use) => use(service.url),
});

/** Opens the client as one of the sample people. */
export const openAs = (page: Page, personId: string) => page.goto(`/start-as/${personId}`);
