import { randomBytes } from 'node:crypto';
import { HERE } from './here';
import { measureImage } from './pictures/measure';
import type { Store } from './store';

export interface StoredFile {
  name: string;
  mime: string;
  bytes: Buffer;
  ownerId: string;
}

/** A place promised to one file before it is sent. */
interface Slot {
  ownerId: string;
  wt: string;
}

export class Files {
  private readonly files = new Map<string, StoredFile>();
  private readonly slots = new Map<string, Slot>();

  constructor(private readonly store: Store) {}

  get(id: string): StoredFile | undefined {
    return this.files.get(id);
  }

  remove(id: string): void {
    this.files.delete(id);
  }

  promise(ownerId: string) {
    const id = this.store.newId();
    const wt = randomBytes(12).toString('hex');
    this.slots.set(id, { ownerId, wt });
    return { id, href: `${HERE}/dir/${id}`, wt };
  }

  /** Whether this person was promised the slot. It takes one file. */
  claim(id: string, ownerId: string, wt: unknown): boolean {
    const slot = this.slots.get(id);
    return slot?.ownerId === ownerId && slot.wt === wt && this.slots.delete(id);
  }

  /** Keeps the file and describes it as clients pass it on. */
  save(id: string, file: StoredFile) {
    this.files.set(id, file);
    const { name, mime, bytes, ownerId } = file;
    const url = `${HERE}/files/${id}?v=1`;
    const data = { id, url, fileName: name, name, mime, size: bytes.length, userId: ownerId, createdTime: Date.now() };
    return { href: url, type: 'save', version: 1, data: { ...data, ...measureImage(bytes) } };
  }
}
