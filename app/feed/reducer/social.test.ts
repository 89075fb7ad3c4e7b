import { expect, it } from 'vitest';
import { convert } from '../../base/persistent';
import type { PersistentMap, RootState } from '../../base/types';
import { hasCollection, notify, setting } from '../actions';
import { hasCollectionSelector } from '../selectors';
import { collectionReducers } from './collections';
import { notificationReducers } from './notifications';
import { settingProfileReducer } from './pageSettings';

const plain = (value: unknown) => JSON.parse(JSON.stringify(value));
const reduce = <State>(reducer: (state: State | undefined, action: any) => State, state: unknown, ...actions: unknown[]) =>
  actions.reduce<State | undefined>((next, action) => reducer(next, action), convert(state) as State);

it('lists the collections of an object, the latest first, each counted once', () => {
  const { add, remove } = hasCollection;
  const listed = (...actions: unknown[]) => plain(reduce(collectionReducers.HasCollection!, {}, ...actions)).o;
  expect(listed(add('o', 'c'), add('o', 'd'), add('o', 'd'))).toEqual({ itemIds: ['d', 'c'], total: 2 });
  expect(listed(add('o', 'c'), add('o', 'd'), remove('o', 'c'), remove('o', 'x'))).toEqual({ itemIds: ['d'], total: 1 });
});

it('offers collections that the user may add to and that don’t hold the object yet', () => {
  const item = (role: string) => ({ data: { roles: [`user.type.${role}`] } });
  const items = { a: item('owner'), b: item('viewer'), c: item('distributor'), d: item('owner') };
  const state = convert({ HasCollection: { me: { itemIds: ['a', 'b', 'c', 'd'], items }, o: { itemIds: ['a'] } } }) as RootState;
  expect(hasCollectionSelector.getCollectionIdOther(state, 'me', 'o').toArray()).toEqual(['d', 'c']);
  expect(hasCollectionSelector.getMyCollectionIds(state, 'me').toArray()).toEqual(['d', 'a']);
  expect(hasCollectionSelector.getShareCollectionIds(state, 'me').toArray()).toEqual(['c', 'b']);
});

it('keeps known notifications in their places when more join the list', () => {
  const more = convert({ itemIds: ['2', '3'] }) as PersistentMap;
  const lists = reduce(notificationReducers.HasNotify!, { me: { itemIds: ['1', '2'] } }, notify.addId('me', more), notify.addId('other', more));
  expect(plain(lists)).toEqual({ me: { itemIds: ['1', '2', '3'] }, other: { itemIds: ['2', '3'] } });
});

it('changes only the settings that an action names', () => {
  const start = settingProfileReducer(undefined, { type: '' } as any);
  const tree = (...actions: unknown[]) =>
    plain(actions.reduce((state: any, action: any) => settingProfileReducer(state, action), start)).settings;
  expect(tree(setting.updatePeopleTag(true)).timeLine).toEqual({ tag: true });
  const added = setting.addTimelineTag({ timeLine: { tag: true, whoPost: 'a' }, safety: { locationLogin: [{ id: 1 }, { id: 2 }] } });
  expect(tree(added, setting.addTimelineTag({ timeLine: { whoPost: 'b' } })).timeLine).toEqual({ tag: true, whoPost: 'b' });
  const patched = tree(added, setting.updatePatchTimelineTag({ timeLine: { tag: false }, video: 'none' }, ''), setting.logOut(1));
  expect([patched.timeLine, patched.video.quality, patched.safety.locationLogin]).toEqual([{ tag: false }, '', [{ id: 2 }]]);
});
