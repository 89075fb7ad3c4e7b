import type { Id } from '../../types';
import type { AttachedFile } from '../files/files';

/** What viewers need to know of a file. */
export type Viewed = Pick<AttachedFile, 'url' | 'fileName' | 'mime'>;

/** Who showed it, and when. */
export interface Author {
  userId: Id;
  time: number;
}
