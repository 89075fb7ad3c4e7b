import { afterAll, beforeAll, expect, it } from 'vitest';
import { startLocalService, type LocalService } from '../../local-service';
import { startClient, type Client } from '../feed/testing/client';

let service: LocalService;
let client: Client;
beforeAll(async () => {
  service = await startLocalService({ port: 0, threads: 1, messages: 1 });
  client = await startClient(service, '100');
});
afterAll(async () => {
  await client.stop();
  await service.stop();
});

const asked = (path: RegExp) => service.requests.filter((request) => path.test(request.path));

async function find() {
  const { readTextAction } = await import('./actions');
  return new Promise((resolve) => client.dispatch(readTextAction.find('cGhvdG8=', resolve)));
}

async function speak(by: unknown) {
  const { readTextAction } = await import('./actions');
  return new Promise<string>((resolve) =>
    client.dispatch(readTextAction.speak({ text: 'Xin chào', service: by, onSound: resolve, onFailure: resolve })));
}

it('tells a photo without text from one that nobody looked at', async () => {
  const page = (description: unknown) => ({ responses: [{ textAnnotations: [{ description }, { description: 'Xin' }] }] });
  const answers: [answer: object, text: string | undefined][] = [
    [{ body: page('Xin chào') }, 'Xin chào'],
    [{ body: page('') }, ''],
    [{ body: { responses: [{}] } }, ''],
    [{ body: { responses: [{ error: { code: 3 } }] } }, undefined],
    [{ body: {} }, undefined],
    [{ body: '<html>' }, undefined],
    [{ status: 500 }, undefined],
  ];
  for (const [answer, text] of answers) {
    service.interfere({ path: '/v1/images:annotate' }, { ...answer, times: 1 });
    expect(await find()).toBe(text);
  }
  expect(asked(/annotate/)[0]).toMatchObject({ body: { requests: [{ image: { content: 'cGhvdG8=' } }] } });
  expect(asked(/annotate/)[0]?.headers.authorization).toBeUndefined();
});

it('waits for the speech server until the sound is there, but not for ever', async () => {
  service.interfere({ path: /status$/ }, { body: { status: 'processing' }, times: 2 });
  expect(await speak('drux')).toMatch(/^http.*\.wav$/);
  expect(asked(/status$/).length).toBeGreaterThan(2);

  const progress = `http://${service.outside}/api/tts/1/status`;
  service.requests.length = 0;
  service.interfere({ path: '/api/tts/main' }, { body: { link_audio: progress, status_audio: progress, number: 19 }, times: 1 });
  service.interfere({ path: /status$/ }, { body: { status: 'processing' }, times: 3 });
  expect(await speak('drux')).toBe('Thời gian chờ quá lâu. Vui lòng thử lại.');
  expect(asked(/status$/)).toHaveLength(3);
});

it('says why there is nothing to hear', async () => {
  const failed = 'Lấy tệp tin thất bại. Vui lòng thử lại.';
  for (const by of ['drux', 'google']) {
    for (const answer of [{ status: 500 }, { body: {} }, { body: { link_audio: 'javascript:alert(1)', status_audio: 'x' } }]) {
      service.interfere({ method: 'POST' }, { ...answer, times: 1 });
      expect(await speak(by)).toBe(failed);
    }
  }
  service.interfere({ path: /status$/ }, { status: 502, times: 1 });
  expect(await speak('drux')).toBe(failed);
  expect(await speak(undefined)).toBe('Dịch vụ không tồn tại. Vui lòng thử lại sau');
});
