import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, RootState } from '../../base/types';
import type { Thread, ThreadKind } from '../types';

const threads = bindSelectors(objectSelectors, [stateKeys.threads]);

export const threadsSelector = {
  ...threads,
  get: threads.get as (state: RootState, threadId: Id | undefined) => Thread | undefined,
  getThreadType: (state: RootState, threadId: Id) => threads.getField(state, threadId, 'type') as ThreadKind | undefined,
  getThreadName: (state: RootState, threadId: Id) => threads.getField(state, threadId, 'name') as string | undefined,
  isThreadTmp: (state: RootState, threadId: Id) => threads.getInfo(state, threadId, 'temporary') as boolean | undefined,
};
