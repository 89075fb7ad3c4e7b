import type { Id } from '../../base/types';

/** Lists hold pages of this size, and so many of them before they are cut back. */
export const NUMBER_ITEM = 12;
export const NUMBER_PAGE = 5;

export const ntfcTypeId = '1';
/** Where the notifications of one type are held. */
export const getSearchKey1 = (userId: Id, type: string) => `${userId}_${type}`;
