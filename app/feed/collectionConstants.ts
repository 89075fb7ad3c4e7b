/** What somebody may do with a collection. */
export const SAVE_TYPE_ROLES = {
  OWNER: 'user.type.owner',
  DISTRIBUTOR: 'user.type.distributor',
  VIEWER: 'user.type.viewer',
} as const;

export const OWNER_PERMISSIONS = [
  'collection.add',
  'collection.update',
  'collection.delete',
  'collection.get',
  'collection.get_list',
  'collection.add.item',
  'collection.delete.item',
  'collection.get_list.item',
  'owner.delete.item',
  'collection.add.distributor',
  'collection.update.distributor',
  'collection.delete.distributor',
  'collection.get_list.distributor',
];

export const PUBLIC_COLLECTION = { 'collection.privacies': 'collection.public' };

export const SAVE_TYPE_ACTION = {
  FORWARD: 'SAVE_FORWARD',
  SHARE: 'SAVE_SHARE',
  REMOVE: 'SAVE_REMOVE',
  ADD: 'SAVE_ADD',
} as const;

export const SAVE_TYPE_ACTION_MOBILE = {
  VIEW: 'SAVE_VIEW',
  SHARE: 'SAVE_SHARE',
  REMOVE: 'SAVE_REMOVE',
  ADD: 'SAVE_ADD',
  COPY: 'SAVE_COPY',
} as const;

export const COLLECTION_TYPE_ACTION_MOBILE = {
  SHARE: 'COLLECTION_SHARE',
  REMOVE: 'COLLECTION_REMOVE',
  EDIT: 'COLLECTION_EDIT',
} as const;

/** With these, the menus of entries ask for the sheet that saves into a further collection. */
export const SHEET_REQUESTS: string[] = ['SAVE_ADD', 'SAVE_ADD_FEED'];

const KINDS = [
  'ENTRY', 'GROUP', 'USER', 'TASK', 'COMMENT', 'LIKE', 'HASHTAG', 'ATTACHMENT', 'STATUS', 'MESSAGE', 'APPLICATIONS',
  'COMPANY', 'DEPARTMENT', 'NOTIFY', 'REASON', 'NOTEBOOK', 'LINK', 'ANNOUNCE', 'JOBTITLE', 'POSITION', 'PAGE', 'THREAD',
  'LABEL', 'SUBPAGE', 'ACCOUNT', 'CALENDAR', 'RESOURCE', 'SET', 'PACKAGE', 'TAG', 'BLOG', 'MYPAGE', 'BLOGCATEGORY',
  'PROFILE', 'SESSION', 'GROUP_USER', 'SYSTEMLOG',
] as const;

/** The server's numbers for kinds of objects. */
export const oTypeName = Object.fromEntries(KINDS.map((kind, number) => [kind, number])) as Record<(typeof KINDS)[number], number>;
export const oTypeValue: number[] = [];
