import { byScore, readPage, type EdgePage, type Paging, type Scored } from './paging';

/** An object as the services hand it out: what it says is under `data`. */
export interface Entity {
  data: Record<string, unknown>;
  [field: string]: unknown;
}

/**
 * Everything of the town but conversations: objects by kind and id, and the lists that tie them together
 * by kind and owner. Kinds carry the names that the client knows them by ("Entry", "HasEntry").
 */
export class Store {
  private readonly objects = new Map<string, Map<string, Entity>>();
  private readonly edges = new Map<string, Map<string, Scored[]>>();
  /** Settings and trees, which are read whole. */
  readonly documents = new Map<string, Record<string, Record<string, unknown>>>();
  /** What was answered to objects already taken in, by the id that their client gave them. */
  readonly receipts = new Map<string, unknown>();
  private lastId = 900_000_000_000;
  private lastTime = 0;

  newId(): string {
    return String(++this.lastId);
  }

  /** Now, but never the same twice: scores within a list must differ. */
  newTime(): number {
    this.lastTime = Math.max(Date.now(), this.lastTime + 1);
    return this.lastTime;
  }

  get(kind: string, id: string): Entity | undefined {
    return this.objects.get(kind)?.get(id);
  }

  all(kind: string): Entity[] {
    return [...(this.objects.get(kind)?.values() ?? [])];
  }

  put(kind: string, id: string, data: Record<string, unknown>, fields: Record<string, unknown> = {}): Entity {
    const entity = { ...fields, data: { id, ...data } };
    inner(this.objects, kind, () => new Map()).set(id, entity);
    return entity;
  }

  remove(kind: string, id: string): void {
    this.objects.get(kind)?.delete(id);
  }

  list(kind: string, owner: string): Scored[] {
    return this.edges.get(kind)?.get(owner) ?? [];
  }

  /** The other way round: whose lists hold this, each with what its list says about it. */
  ownersOf(kind: string, id: string): Scored[] {
    return [...(this.edges.get(kind) ?? [])].flatMap(([owner, list]) => {
      const edge = list.find((one) => one.id === id);
      return edge ? { ...edge, id: owner } : [];
    });
  }

  /** Adds to a list, or changes the item that is already there. */
  link(kind: string, owner: string, edge: Scored): void {
    const lists = inner(this.edges, kind, () => new Map<string, Scored[]>());
    const others = (lists.get(owner) ?? []).filter(({ id }) => id !== edge.id);
    lists.set(owner, [...others, edge].sort(byScore));
  }

  unlink(kind: string, owner: string, id: string): void {
    const others = this.list(kind, owner).filter((edge) => edge.id !== id);
    this.edges.get(kind)?.set(owner, others);
  }

  unlinkEverywhere(kind: string, id: string): void {
    for (const owner of this.edges.get(kind)?.keys() ?? []) this.unlink(kind, owner, id);
  }

  /** Changes what a list says about something in it. */
  note(kind: string, owner: string, id: string, data: Record<string, unknown>): void {
    const edge = this.list(kind, owner).find((one) => one.id === id);
    if (edge) edge.data = { ...edge.data, ...data };
  }

  page(kind: string, owner: string, paging: Paging): EdgePage | undefined {
    return readPage(this.list(kind, owner), paging);
  }
}

function inner<K, V>(map: Map<K, V>, key: K, make: () => V): V {
  const known = map.get(key);
  if (known !== undefined) return known;
  const made = make();
  map.set(key, made);
  return made;
}
