import { Map } from 'immutable';
import { expect, it } from 'vitest';
import { combineReducers } from '../base/reducer';
import { attachment } from './actions';
import { attachmentReducer, hasAttachmentReducer } from './reducer';
import { getAllAttach, getAllMedia, getFirstAttachment } from './selectors';

const reduce = combineReducers({ Attachment: attachmentReducer, HasAttachment: hasAttachmentReducer });
const file = (mime: string) => ({ data: { mime } });

it('tells pictures and films from documents, in their sender’s order', () => {
  const files = { plan: file('application/pdf'), film: file('video/mp4'), photo: file('image/png') };
  const state = reduce(Map(), attachment.add('entry', { itemIds: ['photo', 'plan', 'lost', 'film'] }, files));
  const media = getAllMedia(state, 'entry');
  expect([...media.keys()]).toEqual(['photo', 'film']);
  expect([...getAllAttach(state, 'entry').keys()]).toEqual(['plan']);
  expect(getFirstAttachment(state, 'entry')?.toJS()).toEqual(file('image/png'));
  // Nothing is drawn anew for the files of others.
  expect(getAllMedia(reduce(state, attachment.add('other', { itemIds: ['more'] }, { more: file('image/png') })), 'entry')).toBe(media);
});
