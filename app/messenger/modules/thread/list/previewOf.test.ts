import { expect, test } from 'vitest';
import { convert } from '../../../../base/persistent';
import type { MessageData } from '../../../types';
import { previewOf } from './previewOf';

const [me, other] = ['1', '2'];
const photos = { attachment: { a: {}, b: {}, c: {} } };
const quote = '&lt;quote&gt;{}&lt;&#x2f;quote&gt;';

/** The line as it is read; a like is drawn. */
function lineOf(threadId: string, senderId: string, type: string, content: string, more = {}) {
  const { sender, text = '(like)' } = previewOf(convert({ type, senderId, content, ...more }) as MessageData, threadId, me);
  if (!sender) return text;
  return `${sender === 'me' ? 'Bạn' : `user ${sender.userId}`}: ${text}`;
}

test.each([
  ['cid.2', me, 'text', 'chào', {}, 'Bạn: chào'],
  ['cid.2', other, 'text', 'chào', {}, 'chào'],
  ['gid.2', other, 'link', 'https://a.vn', {}, 'user 2: https://a.vn'],
  ['cid.2', other, 'text', '=|=]', {}, 'user 2: (like)'],
  ['gid.2', me, 'text', '=|=]', {}, 'Bạn: (like)'],
  ['cid.2', me, 'photo', '', photos, 'Bạn: đã gửi 3 ảnh'],
  ['cid.2', other, 'photo', '', photos, 'user 2: đã gửi 3 ảnh'],
  ['gid.2', other, 'file', '', {}, 'user 2: đã gửi file'],
  ['gid.2', other, 'thread_renamed', 'đổi tên thành <b>Tổ 5</b>', {}, 'đổi tên thành Tổ 5'],
  ['cid.2', other, 'text', '<b>đậm</b>', {}, '<b>đậm</b>'],
  ['cid.2', other, 'text', `${quote} đồng ý`, {}, 'đồng ý'],
  // Other clients decide what they send.
  ['cid.2', other, 'text', 'chữ '.repeat(225_000), {}, 'chữ '.repeat(125).trimEnd()],
  ['cid.2', other, 'text', '', { content: null }, ''],
  ['cid.2', other, 'text', '', { content: ['a'] }, ''],
  ['cid.2', other, 'constructor', 'chào', {}, 'chào'],
])('%s, from %s, %s %j', (threadId, senderId, type, content, more, line) =>
  expect(lineOf(threadId, senderId, type, content, more)).toBe(line));
