import { Image } from 'expo-image';
import { OrderedMap } from 'immutable';
import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AppText, ImageButton } from '../../../base/components';
import { FileRow } from '../../../base/components/files/FileRow';
import { isPhoto, readFile } from '../../../base/components/files/files';
import { documentsToAttachmentMap, toAttachmentMap } from '../../../base/components/files/toAttachmentMap';
import { AttachFileButton } from '../../../base/components/input/AttachFileButton';
import { InputFrame, type KeyboardChoice } from '../../../base/components/input/InputFrame';
import type { KeyboardName } from '../../../base/components/input/InputKeyboard';
import { QuotePreview } from '../../../base/components/input/QuotePreview';
import { useChosenFile, useDraft } from '../../../base/components/input/useDraft';
import { RichTextField, type FieldInput, type FieldStore } from '../../../base/components/richText';
import { useSignInFirst } from '../../../base/components/signInFirst';
import { convert } from '../../../base/persistent';
import type { Id, RootState } from '../../../base/types';
import { useTheme } from '../../../contants/styles';
import { uiAppActions } from '../../../messenger/actions';
import type { AttachmentMap } from '../../../messenger/types';
import { usersSelector } from '../../../organisation/selectors';
import { getHeadingColor } from '../../../session/selectors';
import { commentUi } from '../../actions';
import type { Comment } from '../../types';
import { mentionsOf, plainText, quoteOf } from './commentText';

interface Props {
  /** The entry's group. */
  grandParentId?: Id | undefined;
  /** The entry. */
  parentId: Id;
  /** For the home news. */
  header?: Record<string, string> | undefined;
  /** Opened to write. */
  showKeyBoard?: boolean;
  /** The comment that is being answered. */
  quote?: Comment | undefined;
  onRemoveQuote: () => void;
}

/** Writes a comment: a text, a file, or both. */
export function CommentInput({ parentId, ...rest }: Props) {
  const field = useDraft(parentId);
  const [file, setFile] = useChosenFile(parentId, NO_FILE);
  const take = (records: object) => setFile(OrderedMap(Object.entries(records)).map((record) => convert(record)) as AttachmentMap);
  return (
    <InputFrame parentId={parentId} field={field} isSinglePhoto onPhotos={(photos) => take(toAttachmentMap(photos))}>
      {(keyboard) => <CommentBar {...rest} {...keyboard} {...{ parentId, field, file, take }} />}
    </InputFrame>
  );
}

const NO_FILE = OrderedMap() as unknown as AttachmentMap;

interface BarProps extends Props, KeyboardChoice {
  field: FieldStore;
  /** What goes with the text: one file at most. */
  file: AttachmentMap;
  take: (records: object) => void;
}

function CommentBar({
  grandParentId, parentId, header, showKeyBoard, quote, onRemoveQuote, field, file, take, customKeyboard, onFocus,
}: BarProps) {
  const dispatch = useDispatch();
  const theme = useTheme();
  const color = useSelector(getHeadingColor);
  const signInFirst = useSignInFirst();
  const input = useRef<FieldInput>(undefined);
  const canSend = useSyncExternalStore(field.follow, () => field.text.trim() !== '') || !file.isEmpty();

  const returnToField = () => {
    input.current?.focus();
    // A field that kept its focus doesn't tell of it again.
    onFocus('InputFocus');
  };
  const answer = useEffectEvent(returnToField);
  const quotedId = quote?.get('data').get('id');
  // One that was chosen before the screen was left opens no keyboard.
  const knownId = useRef(quotedId);
  useEffect(() => {
    if (quotedId && quotedId !== knownId.current) answer();
    knownId.current = quotedId;
  }, [quotedId]);
  const send = () => {
    if (!canSend) return;
    const written = { content: field.text, contentMd: mentionsOf(field.getValue()), quoteTmp: quote ? quoteOf(quote) : '' };
    dispatch(uiAppActions.ui.removeThreadMessageTmp(parentId));
    dispatch(commentUi.add({ ...written, grandParentId, parentId, header, attachments: file, fromMobile: true }));
    field.clear();
    take({});
    onRemoveQuote();
    if (customKeyboard) returnToField();
  };
  const toggle = (keyboard: KeyboardName) => () => (customKeyboard === keyboard ? returnToField() : onFocus(keyboard));

  return (
    <View style={[styles.bar, { backgroundColor: theme.headerConversation }]}>
      {quote && <CommentQuotePreview quote={quote} color={color} onRemove={onRemoveQuote} />}
      <PendingFile file={file} onRemove={() => take({})} />
      <View style={styles.row}>
        <ImageButton icon="camera" label="Thêm ảnh" color={color} onPress={toggle('MediaKeyboard')} />
        <AttachFileButton label="Đính kèm tệp" color={color} onPick={(files) => take(documentsToAttachmentMap(files.slice(0, 1)))} />
        <View style={styles.writing}>
          <View style={[styles.field, { backgroundColor: theme.backGroundCommentPost }]}>
            <View style={styles.text}>
              <RichTextField
                store={field}
                accessibilityLabel="Viết bình luận"
                placeholder="Viết bình luận"
                color={theme.colorTextInput}
                maxHeight={106}
                softKeyboard={!customKeyboard}
                setRefInput={(element) => {
                  input.current = element;
                  if (showKeyBoard) element.focus();
                }}
                onFocus={() => onFocus('InputFocus')}
                onSubmit={() => signInFirst(send)}
              />
            </View>
            <ImageButton
              icon={customKeyboard === 'EmojiKeyboard' ? 'happy' : 'happy-outline'}
              label="Biểu tượng cảm xúc"
              color={color}
              onPress={toggle('EmojiKeyboard')}
            />
          </View>
          <ImageButton icon="send" label="Gửi" color={theme.colorIconSend} onPress={() => signInFirst(send)} style={!canSend && styles.idle} />
        </View>
      </View>
    </View>
  );
}

function CommentQuotePreview({ quote, color, onRemove }: { quote: Comment; color: string; onRemove: () => void }) {
  const { colorNickName } = useTheme();
  const name = useSelector((state: RootState) => usersSelector.getField(state, quote.get('data').get('userId'), 'fullName') as string | undefined);
  return (
    <QuotePreview name={name ?? ''} color={color} onRemove={onRemove}>
      <AppText numberOfLines={1} text={plainText(quote) || 'Tệp đính kèm'} style={{ color: colorNickName }} />
    </QuotePreview>
  );
}

function PendingFile({ file: records, onRemove }: { file: AttachmentMap; onRemove: () => void }) {
  const { titleColor } = useTheme();
  const [id, record] = records.entrySeq().first() ?? [];
  const file = id && readFile(id, record);
  if (!file) return null;
  return (
    <View style={styles.pending}>
      {isPhoto(file) ? (
        <Image source={file.url} contentFit="cover" accessibilityLabel="Ảnh sẽ gửi" style={styles.picture} />
      ) : (
        <FileRow file={file} color={titleColor} disabled accessibilityHint="" accessibilityRole="text" />
      )}
      <ImageButton icon="close-circle" label="Bỏ tệp" color={titleColor} size={25} onPress={onRemove} style={styles.remove} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingVertical: 4, boxShadow: '0 -1px 4px #0002' },
  // Where there is no room for all, the buttons before the field stand above it.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end' },
  writing: { flex: 1, minWidth: 140, flexDirection: 'row', alignItems: 'flex-end' },
  field: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', borderRadius: 22 },
  text: { flex: 1 },
  idle: { opacity: 0.4 },
  pending: { flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: 12, paddingVertical: 8 },
  picture: { width: 50, height: 50, borderRadius: 10, backgroundColor: '#dddfe2' },
  remove: { marginLeft: -22, marginTop: -18 },
});
