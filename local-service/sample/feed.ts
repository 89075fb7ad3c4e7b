import { HERE } from '../here';
import type { Notices } from '../notices';
import type { Store } from '../store';
import { residents, staff, visitor, type Person } from './people';
import { alerts, articles, forum, notices as noticeTexts, replies, reports, richTexts } from './posts';
import type { Random } from './random';
import { fields, town } from './town';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

interface Post {
  groupId: string;
  author: Person;
  time: number;
  title?: string;
  content: string;
  /** Fields of a text that is more than plain. */
  text?: Record<string, unknown>;
  objectType: number;
  photos: number;
  extend?: Record<string, unknown>;
  tagIds?: string[];
}

export class SampleFeed {
  constructor(
    private readonly store: Store,
    private readonly random: Random,
  ) {}

  fill(): void {
    const { random } = this;
    const since = (hours: number) => Date.now() - Math.round((hours + random.next()) * HOUR);
    const official = () => random.pick(staff);

    Array.from({ length: 36 }, (_, index) => this.report(index, since(2 + index * 7)));
    noticeTexts.forEach(([title, content], index) =>
      this.post({
        groupId: town.noticesId,
        author: official(),
        time: since(3 + index * 30),
        title,
        content,
        objectType: 3,
        photos: 1,
      }),
    );
    alerts.forEach(([title, content], index) =>
      this.post({
        groupId: town.urgentId,
        author: official(),
        time: since(1 + index * 50),
        title,
        content,
        objectType: 3,
        photos: 0,
      }),
    );
    forum.forEach(([title, content], index) =>
      this.post({
        groupId: town.forumId,
        author: random.pick(residents),
        time: since(5 + index * 20),
        title,
        content,
        objectType: 0,
        photos: index,
      }),
    );
    richTexts.forEach((text, index) =>
      this.post({
        groupId: town.forumId,
        author: official(),
        time: since(40 + index * 24),
        content: '',
        text,
        objectType: 0,
        photos: 0,
      }),
    );
    articles.forEach(([title, summary, body], index) =>
      this.article(title, summary, body, since(4 + index * 26), index),
    );
  }

  /** Puts a few things that happened into the lists of those who look around first. */
  notify(notices: Notices): void {
    const entries = this.store.list('HasEntry', town.noticesId).slice(0, 6);
    for (const person of [visitor, ...staff.slice(0, 2)]) {
      entries.forEach(({ id, score }, index) => {
        const { title, userId } = this.store.get('Entry', id)?.data ?? {};
        const author = staff.find((one) => one.id === userId);
        const notice = {
          action: 'add' as const,
          fromId: String(userId),
          objectId: id,
          toId: town.noticesId,
          router: [town.noticesId, id],
          title: `<b>${author?.fullName ?? ''}</b> đã đăng trong <b>Thông báo chính quyền</b>`,
          content: String(title),
        };
        notices.keep(person.id, notice, score, index < 2);
      });
    }
  }

  private report(index: number, time: number): void {
    const { random } = this;
    const [content, address, field, note] = reports[index % reports.length] ?? ['', '', 0, ''];
    const author = random.pick(residents);
    const state = index % 5;
    const near = () => (random.next() - 0.5) * 0.04;
    const handled = { deviceProcess: 'Phòng Quản lý đô thị', deadline: time + 2 * DAY, note };
    this.post({
      groupId: town.feedbackId,
      author,
      time,
      content,
      objectType: 2,
      photos: random.between(0, 4),
      tagIds: [fields[field]?.[0] ?? ''],
      extend: {
        userName: author.fullName,
        phone: author.phone,
        email: '',
        address,
        latitude: town.centre.latitude + near(),
        longtitude: town.centre.longitude + near(),
        state,
        ...(state >= 3 && handled),
      },
    });
  }

  private post({
    groupId,
    author,
    time,
    title = '',
    content,
    text,
    objectType,
    photos,
    extend = {},
    tagIds = [],
  }: Post): void {
    const { store, random } = this;
    const id = store.newId();
    const plain = { title, content, contentMd: '{}', hasDetail: false, detail: '', detailMd: '{}', fVersion: '1' };
    const data = {
      ...plain,
      ...text,
      createdTime: time,
      userId: author.id,
      lastMdId: author.id,
      objectType,
      extend: JSON.stringify(extend),
      tagIds,
    };
    store.put('Entry', id, data, { href: '', type: 'announcement', version: 1, parentId: groupId });
    store.link('HasEntry', groupId, { id, score: time });
    for (const tag of tagIds) store.link('HasTag', id, { id: tag, score: 1 });
    for (let photo = 0; photo < photos; photo++) {
      const file = photoRecord(store.newId(), random);
      store.put('Attachment', file.data.id, file.data);
      store.link('HasAttachment', id, { id: file.data.id, score: -photo });
    }
    this.react(id, time, random.between(0, 14));
    for (const person of random.some(residents, random.between(5, 30)))
      store.link('HasSeen', id, { id: person.id, score: time + random.between(1, HOUR) });
    let commentTime = time;
    for (let count = random.between(0, 5); count > 0; count--) {
      commentTime += random.between(60_000, HOUR / 4);
      this.comment(id, Math.min(commentTime, Date.now()));
    }
  }

  private comment(entryId: string, time: number): void {
    const { store, random } = this;
    const id = store.newId();
    const author = random.pick(random.chance(0.4) ? staff : residents);
    const data = {
      createdTime: time,
      userId: author.id,
      content: random.pick(replies),
      contentMd: '{}',
      quote: '',
      fVersion: '1',
    };
    store.put('Comment', id, data, { version: 1, href: '', parentId: entryId });
    store.link('HasComment', entryId, { id, score: time });
    this.react(id, time, random.between(0, 3));
  }

  private react(objectId: string, time: number, count: number): void {
    const { store, random } = this;
    for (const { id } of random.some(residents, count)) {
      store.link('ReactionAll', objectId, {
        id,
        score: time + random.between(1, HOUR),
        data: { type: random.pick([1, 1, 1, 2, 2, 3, 5]) },
      });
    }
  }

  private article(title: string, description: string, body: string, time: number, index: number): void {
    const { store } = this;
    const id = String(650_001 + index);
    store.put('HomeEntry', id, {
      title,
      description,
      htmlContent: `<p>${body}</p><p>Mọi ý kiến xin gửi về mục Góp ý trên ứng dụng.</p>`,
      chanel: 'Báo Bình An',
      pub_date: Math.floor(time / 1000),
      image_url: `${HERE}/pictures/photos/${40 + index}/1200x800.png?v=1`,
    });
    store.link('HasHomeEntries', town.newsId, { id, score: time });
    this.react(id, time, 8);
  }
}

/** A photo as the file service would describe it. */
export function photoRecord(id: string, random: Random) {
  const [width, height] = random.pick([
    [1200, 900],
    [900, 1200],
    [1200, 800],
    [1000, 1000],
  ] as const);
  const url = `${HERE}/pictures/photos/${random.between(1, 60)}/${width}x${height}.png?v=1`;
  const fileName = `anh-${id}.png`;
  const data = {
    id,
    url,
    fileName,
    name: fileName,
    mime: 'image/png',
    size: width * height * 0.1,
    width,
    height,
    info: { width, height },
  };
  return { href: url, type: 'save', version: 1, data };
}
