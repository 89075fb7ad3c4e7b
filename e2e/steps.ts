import type { Locator, Page } from '@playwright/test';
import { expect, openAs } from './fixtures';

/** Opens the client as one of the sample people, then one of their conversations. */
export async function openConversation(page: Page, personId: string, threadId: string): Promise<Page> {
  await openAs(page, personId);
  await expect(page.getByRole('heading', { name: 'COVID-19' })).toBeVisible();
  await page.goto(`/messenger/chat/${threadId}`);
  await expect(page.getByLabel('Nhập tin nhắn')).toBeVisible();
  return page;
}

export const messages = (page: Page) => page.getByRole('region', { name: 'Hội thoại' });

/** A finger on a button. */
export async function fingerOn(page: Page, button: Locator) {
  const { x, y } = (await button.boundingBox())!;
  const screen = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', up = 0) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchEnd' ? [] : [{ x: x + 20, y: y + 20 - up }] });
  return { press: () => send('touchStart'), moveUp: (up: number) => send('touchMove', up), letGo: () => send('touchEnd') };
}
