import { stateKeys } from './stateKeys';
import type { ActionCondition } from './types';

/** What the main service wants to know of a request beside its address and body. */
export const xHeader = (members: object): ActionCondition => ({ header: { 'x-header': JSON.stringify(members) } });

/** Files what the user may do with each item of a list under the list's key; more comes with every page. */
export const withPermissions = (listKey: string | undefined): ActionCondition => ({
  searchStateKeys: listKey ? { [stateKeys.HasPermissions]: listKey } : undefined,
  mergeStateKeys: [stateKeys.HasPermissions],
});
