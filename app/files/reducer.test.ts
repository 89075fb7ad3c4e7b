import { Map } from 'immutable';
import { expect, it } from 'vitest';
import { combineReducers } from '../base/reducer';
import type { StoreAction } from '../base/types';
import { attachment, attachments, documentUi } from './actions';
import { attachmentReducer, hasAttachmentReducer } from './reducer';

const reduce = combineReducers({ Attachment: attachmentReducer, HasAttachment: hasAttachmentReducer });
const old = reduce(Map(), attachment.add('e', { itemIds: ['1', '2'] }, { 1: { data: { url: 'old' } } }));

it.each([
  ['adds files without touching those it has', attachment.add('f', { itemIds: ['1'] }, { 1: { data: { url: 'new' } } }), { e: ['1', '2'], f: ['1'] }, 'old'],
  ['replaces files that come with a list', attachment.addList(null, { e: { itemIds: ['1'] } }, { 1: { data: { url: 'new' } } }), { e: ['1'] }, 'new'],
  ['forgets a removed file', attachment.remove({ parentId: 'e', id: '1' }), { e: ['2'] }, undefined],
  ['forgets a removed file of an unknown parent', attachment.remove({ parentId: 'f', id: '1' }), { e: ['1', '2'] }, undefined],
  ['replaces the files of a parent', attachments.update({ e: { itemIds: ['3'] } }), { e: ['3'] }, 'old'],
  ['moves a document to another folder', documentUi.updateAfterMove('f', { HasAttachment: { f: { itemIds: ['1'] } } }, 'e', '1'), { e: ['2'], f: ['1'] }, 'old'],
])('%s', (_, action, lists, url) => {
  const state = reduce(old, action as unknown as StoreAction);
  expect(state.get('HasAttachment').toJS()).toEqual(Object.fromEntries(Object.entries(lists).map(([id, itemIds]) => [id, { itemIds }])));
  expect(state.getIn(['Attachment', '1', 'data', 'url'])).toBe(url);
});
