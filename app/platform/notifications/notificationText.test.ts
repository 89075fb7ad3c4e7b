import { expect, it } from 'vitest';
import { notificationText } from './notificationText';

it.each([
  ['Tin mới', 'Tin mới\nTin cũ', 'Tin mới\nTin cũ'],
  ['An đã bình luận: Đồng ý', 'Đồng ý', 'An đã bình luận: Đồng ý'],
  ['An đã đăng trong Tổ 5', 'Mai họp', 'An đã đăng trong Tổ 5\nMai họp'],
])('begins with what is new: %s', (message, bigText, text) => expect(notificationText(message, bigText)).toBe(text));
