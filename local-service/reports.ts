import type { Notices } from './notices';
import type { RealTime } from './realTime';
import { ids } from './sample/groups';
import type { Store } from './store';

interface Office {
  departmentId: string;
  outcome: string;
}

/** Who sees to what citizens report, by its field. */
const offices = new Map<string | undefined, Office>([
  ['800001', { departmentId: '300002', outcome: 'Đã sửa trong ngày, mặt đường đi lại an toàn.' }],
  ['800002', { departmentId: '300004', outcome: 'Đã dọn sạch và sẽ kiểm tra lại hằng tuần.' }],
  ['800003', { departmentId: '300002', outcome: 'Đã thay bóng đèn, tối nay đường sáng lại.' }],
  ['800004', { departmentId: '300007', outcome: 'Đã đến nhắc nhở và lập biên bản.' }],
  ['800005', { departmentId: '300003', outcome: 'Trạm y tế đã cử người xuống khu phố.' }],
  ['800006', { departmentId: '300002', outcome: 'Đã thay đoạn ống hỏng, nước chảy bình thường.' }],
]);
const reception: Office = { departmentId: '300006', outcome: 'Đã chuyển đến đơn vị phụ trách và khắc phục xong.' };
const NOT_FOUND = 'Chưa rõ việc này ở đâu. Mong bạn gửi lại kèm ảnh hoặc địa điểm.';

/** Lets officials whom nobody plays see to new reports. */
export class Reports {
  private readonly waiting = new Set<string>();
  /** Milliseconds until they do so by themselves. */
  pace?: number;

  constructor(
    private readonly store: Store,
    private readonly notices: Notices,
    private readonly realTime: RealTime,
  ) {
    notices.onEntry = (id) => this.take(id);
  }

  /** Settles all that wait. */
  settle(): void {
    for (const id of this.waiting) this.answer(id);
    this.waiting.clear();
  }

  private take(id: string): void {
    const { parentId, data } = this.store.get('Entry', id) ?? { data: {} };
    if (parentId !== ids.feedback || data.objectType !== 2) return;
    this.waiting.add(id);
    // Nothing waits for this when the service stops.
    if (this.pace !== undefined) setTimeout(() => this.waiting.delete(id) && this.answer(id), this.pace).unref();
  }

  private answer(id: string): void {
    const { store } = this;
    const entry = store.get('Entry', id);
    const tags = store.list('HasTag', id).map((tag) => store.get('Tag', tag.id)?.data);
    const field = tags.map((tag) => String(tag?.parentId === '-1' ? tag.id : tag?.parentId)).find((tag) => offices.has(tag));
    const { departmentId, outcome } = offices.get(field) ?? reception;
    const official = store.list('HasUser', departmentId).find((person) => !this.realTime.isOnline(person.id));
    if (!entry || !official) return;

    const said = readRecord(entry.data.extend);
    const isKnown = Boolean(said.latitude || said.longtitude) || store.list('HasAttachment', id).length > 0;
    const [state, note] = isKnown ? [3, outcome] : [4, NOT_FOUND];
    const deviceProcess = store.get('Department', departmentId)?.data.name;
    entry.data.extend = JSON.stringify({ ...said, state, deviceProcess, deadline: Date.now(), note });
    this.notices.tell(String(entry.data.userId), {
      // What clients show for it is the entry itself; an edit would lead to its group.
      action: 'like',
      fromId: official.id,
      objectId: id,
      said: `đã ${isKnown ? 'xử lý' : 'từ chối'} phản ánh của bạn`,
      content: note,
    });
  }
}

function readRecord(text: unknown): Record<string, unknown> {
  try {
    const record: unknown = JSON.parse(String(text));
    return typeof record === 'object' && !Array.isArray(record) ? { ...record } : {};
  } catch {
    return {};
  }
}
