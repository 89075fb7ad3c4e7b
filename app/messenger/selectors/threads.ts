import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, RootState } from '../../base/types';
import type { Thread, ThreadKind } from '../types';

const threads = bindSelectors(objectSelectors, [stateKeys.threads]);

export const threadsSelector = {
  ...threads,
  get: threads.get as (state: RootState, threadId: Id | undefined) => Thread | undefined,
  /** A thread made on this client may have got another id from the server since. */
  getPresentId: (state: RootState, threadId: Id): Id => {
    if (threads.get(state, threadId)) return threadId;
    return threads.getAll(state).findKey((thread) => (thread as Thread).getIn(['data', 'offlineId']) === threadId) ?? threadId;
  },
  getThreadType: (state: RootState, threadId: Id) => threads.getField(state, threadId, 'type') as ThreadKind | undefined,
  getThreadName: (state: RootState, threadId: Id) => threads.getField(state, threadId, 'name') as string | undefined,
  isThreadTmp: (state: RootState, threadId: Id) => threads.getInfo(state, threadId, 'temporary') as boolean | undefined,
};
