import { toPersistent } from '../../base/persistent';
import type { Id, NormalisedPayload, PersistentMap } from '../../base/types';
import type { AnnouncementContent, PageEntryDraft } from '../types';

interface Written {
  userId: Id;
  /** Now, unless the entry is older. */
  createdTime?: number;
  lastMdId?: Id;
  /** Of a corrected entry: `feed/corrections`. */
  correctedTime?: number;
  seenTimes?: number[] | undefined;
  version?: number;
  extend?: string;
}

/** An entry of this client, as it is written into state and sent. Its key is an offline id until the server gives one. */
export const entryPayload = (parentId: Id, entryKey: Id, content: AnnouncementContent, written: Written) =>
  toPersistent({
    HasEntry: { [parentId]: { itemIds: [entryKey] } },
    Entry: {
      [entryKey]: {
        data: {
          createdTime: written.createdTime ?? Date.now(),
          title: content.title,
          content: content.content,
          contentMd: content.contentMd,
          hasDetail: content.hasDetail,
          detail: content.detail,
          detailMd: content.detailMd,
          userId: written.userId,
          fVersion: '1',
          extend: written.extend,
          objectType: content.objectType,
          lastMdId: written.lastMdId ?? written.userId,
          correctedTime: written.correctedTime,
          seenTimes: written.seenTimes,
        },
        href: '',
        type: 'announcement',
        version: written.version ?? 1,
      },
    },
    HasAttachment: { [entryKey]: { itemIds: [...content.attachmentIds] } },
    Attachment: content.attachments,
    Tagged: { [entryKey]: { itemIds: [...content.tagged] } },
    HasUnapprovalStatus: {},
    HasTag: { [entryKey]: { itemIds: [...content.tagIds] } },
  }) as NormalisedPayload;

/** The same on a personal page, where entries have neither titles nor kinds. */
export function pagePayload(pageId: Id, entryKey: Id, content: PageEntryDraft, written: Written): NormalisedPayload {
  const payload = entryPayload(pageId, entryKey, { ...content, title: '' }, written);
  const records = (payload.Entry as PersistentMap).update(entryKey, (record) =>
    (record as PersistentMap)
      .set('type', '')
      .update('data', (data) => (data as PersistentMap).deleteAll(['extend', 'objectType', 'lastMdId']))
      .merge(content.audience ? { config: JSON.stringify(content.audience) } : {}),
  );
  return { ...payload, Entry: records };
}
