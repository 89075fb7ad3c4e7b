import { webAddress } from '../../base/links';
import { isRecord } from '../../base/persistent';
import { decodeRecord } from '../../organisation/selectors';
import type { Entry } from '../types';

/** The address of the picture that an entry's text begins with. */
export function getEntryThumbnail(entry: Entry | undefined): string | undefined {
  const entities = decodeRecord(entry?.get('data').get('detailMd'))?.entities;
  const first: unknown = Array.isArray(entities) ? entities[0] : undefined;
  if (!isRecord(first) || first.type !== 'IMAGE' || !isRecord(first.data)) return undefined;
  return webAddress(first.data.url);
}
