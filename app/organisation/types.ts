import type { List, Map, OrderedSet } from 'immutable';
import type { Id, Persistent } from '../base/types';

export type User = Persistent<{
  data: { id: Id; account?: string; fullName?: string; email?: string; phone?: string; avatar?: string; online?: boolean };
}>;

export interface GroupParts {
  data: {
    id: Id;
    name: string;
    /** "-1" on top. */
    parentId: Id;
    objectType: number;
    /** The user is kept out. */
    isInactive: boolean;
  };
  information: {
    groupType: number;
    icon: string;
    describe: string;
    /** The kinds of entry that can be posted there. */
    entryTypes: List<number> | OrderedSet<number>;
    tagView: number;
  };
  config: { groupConfigs: OrderedSet<unknown>; notifyType: number };
}

/** Only what has been told of a group is there. */
export type Group = Persistent<{ [Part in keyof GroupParts]?: Partial<GroupParts[Part]> }>;

export type Groups = Map<Id, Group>;
