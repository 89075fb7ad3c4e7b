import type { OrderedSet } from 'immutable';
import type { Id, Persistent, PersistentMap, RootState } from '../../base/types';
import type { ListTab } from '../actions/uiApp2Actions';

export const statePath = ['messengerApp', 'uiApp2'];

const read =
  <Value>(...path: string[]) =>
  (state: RootState) =>
    state.getIn([...statePath, ...path]) as Value;

/** The thread list's mode: "" for all threads, "group" for those of groups. */
export const getSearchKey = read<string>('searchKey');
export const getItemIdsTag = read<OrderedSet<Id>>('tag', 'itemIds');
export const getItemTag = (state: RootState, tabId: Id) =>
  state.getIn([...statePath, 'tag', 'items', tabId]) as
    | Persistent<{ id: Id; name: string; type: string; activeTag: boolean; visible: boolean }>
    | undefined;
export const getStatusPress = read<boolean>('statusPress');
export const getStatusThreadTmp = read<boolean>('statusThreadIdTmp');
export const getFilesTmp = (state: RootState, threadId: Id) =>
  state.getIn([...statePath, 'fileTmp', threadId]) as OrderedSet<PersistentMap> | undefined;
export const getNumberUserThread = read<number>('numberUserForThread');
export const getThreadIdSelectedTab = (state: RootState, tab: ListTab) =>
  state.getIn([...statePath, 'selectedTab', tab]) as Id | undefined;
export const getCurrentTab = read<ListTab>('currentTab');
export const getShowKeyboardExtend = read<boolean>('showKeyBoardExtend');
export const getDataNotifyCation = (state: RootState, threadId: Id) =>
  state.getIn([...statePath, 'turnOffNotify', threadId, 'timestamp']) as number | undefined;
