import { expect, test } from 'vitest';
import { toAttachmentMap } from './toAttachmentMap';

test('photos become attachments under ids of their own, in the order of the choice', () => {
  const photo = (uri: string) => ({ type: 'image/png', group_name: 'DCIM', image: { uri, width: 4, height: 3 } });
  const attachments = Object.entries(toAttachmentMap([photo('A'), photo('B'), photo('C')]));
  expect(attachments.map(([, { data }]) => data.url)).toEqual(['A', 'B', 'C']);
  expect(attachments.every(([id, { data }]) => id === data.id)).toBe(true);
});
