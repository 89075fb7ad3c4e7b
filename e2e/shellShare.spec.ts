import type { Page } from '@playwright/test';
import { settings } from '../app/settings';
import { expect, test } from './fixtures';

/** What other apps share arrives on the host's button. */
const share = (page: Page, text: string) =>
  page.getByRole('button', { name: 'Mở tin nhắn' }).evaluate((button, shared) => {
    const clipboardData = new DataTransfer();
    clipboardData.setData('text/plain', shared);
    button.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true }));
  }, text);

test('who is not signed in yet shares after signing in on the organisation\'s page', async ({ page, service }) => {
  service.interfere({ path: '/user/login' }, { status: 500 });
  await page.goto('/');
  await share(page, 'Lịch họp tuần');
  const extension = page.getByRole('region', { name: 'Chia sẻ' });
  await extension.getByRole('button', { name: 'Đăng nhập bằng SSO' }).click();

  const signInPage = page.frameLocator('iframe');
  await signInPage.getByLabel('Mật khẩu').fill(settings.anonymousAccount.password);
  await signInPage.getByRole('button', { name: 'Đăng nhập' }).click();
  await expect(extension.getByRole('heading', { name: 'Gửi đến' })).toBeVisible();
  await expect.poll(() => service.broker.connected()).toHaveLength(1);
});
