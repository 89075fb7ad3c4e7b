/** What the server may allow a user to do; compared as it writes them, its slips of the pen included. */

export const ENTRY = {
  GET: 'entry.get',
  ADD: 'group.add.entry',
  UPDATE: 'entry.update',
  OWNER_UPDATE: 'owner.entry.update',
  DELETE: 'group.delete.entry',
  OWNER_DELETE: 'owner.entry.delete',
  HIDE: 'entry.hide',
  PIN: 'group.pin.entry',
  REACTION_ENABLE: 'entry.reation.enable',
  REACTION: 'entry.reaction',
  GET_REACTION: 'entry.get.reaction',
  COMMENT_ENABLE: 'entry.comment.enable',
  GET_COMMENT: 'entry.get.comments',
  ADD_COMMENT: 'entry.add.comment',
  GET_ATTACHMENT: 'entry.get.attachments',
  ADD_ATTACHMENT: 'entry.add.attachment',
};

export const COMMENT = {
  GET: 'comment.get',
  UPDATE: 'comment.update',
  DELETE: 'comment.delete',
  HIDE: 'comment.hide',
  REACTION: 'comment.reaction',
  GET_REACTION: 'comment.get.reaction',
  GET_ATTACHMENT: 'comment.get.attachments',
  ADD_ATTACHMENT: 'comment.add.attachment',
};

export const ATTACHMENT = {
  GET: 'attachment.get',
  GET_VERSION: 'attachment.get.versions',
  UPDATE: 'attachment.update',
  DELETE: 'attachment.delete',
  REACTION: 'attachment.reaction',
  GET_REACTION: 'attachment.get.reaction',
};
