/** Looks up a name that somebody else has sent: "constructor" and its like, which every object knows, lead nowhere. */
export const memberOf = <Table extends object>(table: Table | undefined, name: unknown): Table[keyof Table] | undefined =>
  table && (typeof name === 'string' || typeof name === 'number') && Object.hasOwn(table, name) ? table[name as keyof Table] : undefined;
