import { newBlock } from '../app/richText/document';
import { expect, test } from './fixtures';
import { expectClear, follow, write } from './steps';

test('a citizen’s report reaches the officials with a photo from the library and its place', async ({ open }) => {
  const citizen = await open({ personId: '100', link: 'Feedback/700003/feedback' });
  await citizen.type('Họ tên', 'Nguyễn Thị Mai');
  await citizen.tap('Lĩnh vực');
  await citizen.tap('Chiếu sáng');
  await citizen.type('Nội dung góp ý', 'Đèn đường không sáng');
  await citizen.tap('Ảnh/Video');
  await citizen.tap('Ảnh 1');
  await expectClear(citizen, 'the sheet of photos');
  await citizen.tap('Chèn');
  await citizen.see(/^Địa điểm: .*Bình An/);
  await citizen.tap('Gửi ý kiến');
  await citizen.hear('Đã gửi phản ánh');
});

test('a notice and a formatted entry of an official arrive', async ({ open, service }) => {
  const official = await open({ personId: '101', link: 'Feedback/700002/notice' });
  await official.type('Tiêu đề thông báo', 'Cắt điện khu phố 3');
  await official.type('Nội dung thông báo', 'Từ 8 giờ đến 11 giờ.');
  await official.tap('Gửi thông báo');

  follow(official, 'gopy/700011');
  await official.tap('Viết góp ý cho App');
  await write(official, { blocks: [newBlock('Chữ to', { type: 'header-one' }), newBlock('Chữ nhỏ')], entityMap: [] });
  await official.tap('Đăng');
  await expect.poll(() => service.requests.map(({ method, path }) => `${method} ${path}`)).toContain('POST /700011/entries');

  const citizen = await open({ personId: '100', link: 'NtfG/groupId/700002' });
  await citizen.see('Cắt điện khu phố 3');
  follow(citizen, 'gopy/700011');
  await citizen.see('Chữ to');
});
