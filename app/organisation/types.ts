import type { Id, Persistent } from '../base/types';

export type User = Persistent<{
  data: { id: Id; account?: string; fullName?: string; email?: string; phone?: string; avatar?: string; online?: boolean };
}>;
