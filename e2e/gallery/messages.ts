import { fromJS, Map, OrderedMap, OrderedSet } from 'immutable';
import { createActionNoAppID } from '../../app/base/actions';
import type { RootState } from '../../app/base/types';
import { messageListState } from '../../app/messenger/actions/messageListState';
import { withQuoteMarkup } from '../../app/messenger/quotes';
import type { Message, Messages } from '../../app/messenger/types';
import { rootReducer } from '../../app/store/rootReducer';
import { picture } from './drawings';
import { hostile } from './hostile';
import { stateWith } from './sample';

const THREAD = 'gid.three';
const now = Date.now();

/** A tone of some seconds. */
function sound(seconds: number) {
  const rate = 8000;
  const view = new DataView(new ArrayBuffer(44 + seconds * rate));
  const text = (at: number, letters: string) => [...letters].forEach((letter, index) => view.setUint8(at + index, letter.charCodeAt(0)));
  text(0, 'RIFF');
  view.setUint32(4, 36 + seconds * rate, true);
  text(8, 'WAVEfmt ');
  [[16, 16], [24, rate], [28, rate], [40, seconds * rate]].forEach(([at, value]) => view.setUint32(at!, value!, true));
  [[20, 1], [22, 1], [32, 1], [34, 8]].forEach(([at, value]) => view.setUint16(at!, value!, true));
  text(36, 'data');
  for (let index = 0; index < seconds * rate; index += 1) view.setUint8(44 + index, 128 + 20 * Math.sin(index / 3));
  return URL.createObjectURL(new Blob([view], { type: 'audio/wav' }));
}

/** Whether the page has made the file itself. */
const isOwn = (file: { url?: string }) => file.url?.startsWith('blob:');

type Sample = [
  sender: string, type: string, content: unknown,
  more?: { files?: object[]; attached?: object[]; quote?: number; fetchStatus?: boolean },
];

const photo = (width: number, height: number, color = '#90caf9') => ({ url: picture(width, height, color), fileName: 'anh.jpg', mime: 'image/jpeg', width, height });
const pdf = { url: 'http://gallery.test/bao-cao.pdf?v=1', fileName: 'Báo cáo tiến độ nạo vét kênh quý 3 năm 2024.pdf', mime: 'application/pdf', size: 512 };
const voice = (seconds: number) => ({ url: sound(seconds), fileName: 'record', mime: 'application/aac', size: 9000 });

const everyKind: Sample[] = [
  ['9', 'event', '<b>Trần Thanh Bình</b> đã thêm <b>Lê Tiến Dũng</b> vào nhóm'],
  ['2', 'text', 'Chiều nay 14h họp giao ban, anh chị nhớ chuẩn bị số liệu nhé :)'],
  ['2', 'link', 'Link họp: org.jitsi.meet://hop/giao-ban'],
  ['2', 'text', 'Xin cảm ơn'],
  ['1', 'text', 'Dạ em gửi báo cáo trước 11h ạ :D =((  @};-'],
  ['1', 'link', 'Xem ở https://binhan.vn/tin/nao-vet-kenh?id=15.'],
  ['1', 'text', '=|=]'],
  ['3', 'photo', '', { files: [photo(1200, 800)] }],
  ['3', 'photo', '', { files: [photo(600, 600), photo(800, 600, '#ffccbc'), photo(700, 500, '#c5e1a5')] }],
  ['1', 'photo', '', { files: [photo(600, 900), photo(800, 600, '#ffccbc')] }],
  ['1', 'text', 'Để em kiểm tra lại rồi báo anh', { quote: 1 }],
  ['2', 'text', 'Ảnh này chụp ở đâu vậy?', { quote: 7 }],
  ['2', 'file', '', { files: [pdf] }],
  ['1', 'file', '', { files: [pdf] }],
  ['2', 'file', '', { files: [voice(4)] }],
  ['1', 'file', '', { files: [voice(10)] }],
  ['1', 'text', 'Đã nghe', { quote: 14 }],
  ['1', 'text', 'Tin này chưa gửi được', { fetchStatus: false }],
  ['2', 'chatbot', { answer: 'Rửa tay bằng xà phòng ít nhất 30 giây.', audio: sound(2), relativeQuestions: [{ question: 'Nên đeo khẩu trang loại nào?' }] }],
  ['2', 'text', 'Sơ đồ và biên bản đây ạ', { attached: [photo(800, 600), pdf] }],
  ['1', 'text', '', { attached: [photo(600, 600, '#c5e1a5')] }],
  ['1', 'text', 'Em gửi lại bản đã sửa', { attached: [pdf] }],
  ['2', 'text', 'Anh em xem giúp'],
  ['1', 'text', 'Vâng ạ'],
  ['1', 'text', 'Em đang gửi'],
];

const hostileMessages: Sample[] = hostile.flatMap((text, index): Sample[] => {
  const sender = index % 2 ? '1' : '2';
  const address = index % 3 ? text : `http://gallery.test/${text}`;
  return [
    [sender, 'text', text],
    [sender, 'file', '', { files: [{ url: address, fileName: text, mime: 'text/plain', size: 1 }] }],
    ...(index % 10 ? [] : ([[sender, 'photo', '', { files: [{ url: text, fileName: text, mime: 'image/png', width: index ? 1e9 : -1, height: 1e12 }] }]] as Sample[])),
    ...(index % 5 ? [] : ([[sender, 'text', text, { quote: index }]] as Sample[])),
    ...(index % 7 ? [] : ([['9', text, text]] as Sample[])),
  ];
});

function recordOf([senderId, type, content, { files, fetchStatus } = {}]: Sample, index: number): RootState {
  const id = String(index);
  const record = fromJS({ data: { id, offlineId: id, senderId, type, content, createdDate: now - 600_000 + index } }) as RootState;
  const attachment = files && OrderedMap(files.map((file, place) => [`${id}_${place}`, fromJS({ isLocal: isOwn(file), data: { id: `${id}_${place}`, ...file } })]));
  const withFiles = attachment ? record.setIn(['data', 'attachment'], attachment) : record;
  return fetchStatus === undefined ? withFiles : withFiles.set('fetchStatus', fetchStatus);
}

const status = (type: string, ...userIds: string[]) => Map<string, unknown>({ type, userIds: OrderedSet(userIds), createdDate: now });

/** A conversation that has one message of each kind, or one made of texts that try to do harm. */
export function conversationWith(kind: string | null, theme: string) {
  const samples = kind === 'hostile' ? hostileMessages : everyKind;
  const plain = samples.map(recordOf);
  const messages = plain.map((message, index) => {
    const quoted = plain[samples[index]![3]?.quote ?? -1];
    if (!quoted) return message;
    const quote = quoted.setIn(['data', 'quoteSender'], kind === 'hostile' ? hostile[index % hostile.length] : 'Nguyễn Thị Quỳnh Hương');
    const answer = message.mergeIn(['data'], Map<string, unknown>({ quote, content: ` ${message.getIn(['data', 'content'])}` }));
    // Nothing may have taken the quote out of the text yet.
    return kind === 'hostile' ? withQuoteMarkup(answer as unknown as Message) : answer;
  });
  const last = samples.length - 1;
  const statuses = kind === 'hostile' ? {} : { [last]: status('sending'), [last - 1]: status('server'), 10: status('received'), 13: status('seen', '2', '3', '4', '5', '6', '7', '8'), 5: status('seen', '2') };
  const attached = samples.flatMap(([, , , more], index) =>
    (more?.attached ?? []).map((file, place) => ({ id: `${index}-${place}`, parentId: String(index), file })));
  const lists = Map(attached.map(({ parentId }) => {
    const itemIds = OrderedSet(attached.filter((one) => one.parentId === parentId).map(({ id }) => id));
    return [parentId, Map({ itemIds })];
  }));
  const initial = rootReducer(undefined, createActionNoAppID('START')).merge(stateWith(theme));
  const state = initial
    .set('HasAttachment', lists)
    .set('Attachment', fromJS(Object.fromEntries(attached.map(({ id, file }) => [id, { data: { id, ...file } }]))))
    .set('messages', Map(messages.map((message, index) => [String(index), message])))
    .setIn(['messengerApp', 'stateMessageStatus', THREAD], Map(Object.entries(statuses)));
  const ids = OrderedSet(samples.map((_, index) => String(index)));
  const placed = messageListState.updateState(THREAD, ids, Map(state.get('messages')) as Messages, false, false, undefined, true);
  return { threadId: THREAD, state: rootReducer(state, placed) };
}
