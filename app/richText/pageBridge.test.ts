import { expect, it } from 'vitest';
import { createPageBridge, type PageBridge } from './pageBridge';

interface Page {
  insert(text: string): void;
  ask(): string;
}

it('tells the next page what the last one had not taken in, and ends questions to that one', async () => {
  let page: PageBridge<Page, object> | undefined;
  const app = createPageBridge<object, Page>('app', (text) => page?.receive(text));
  const open = async () => {
    const taken: string[] = [];
    page = createPageBridge<Page, object>('page', (text) => queueMicrotask(() => app.receive(text)));
    page.define('insert', (text) => void taken.push(text));
    await new Promise(setImmediate);
    return taken;
  };
  app.tell('insert', 'early');
  const first = await open();
  page = undefined;
  app.tell('insert', 'lost');
  const question = app.call('ask');
  app.renew();
  await expect(question).rejects.toThrow();
  app.tell('insert', 'late');
  expect([first, await open()]).toEqual([['early'], ['lost', 'late']]);
});
