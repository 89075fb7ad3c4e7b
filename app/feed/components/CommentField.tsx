import { Image } from 'expo-image';
import { OrderedMap } from 'immutable';
import { useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ImageButton } from '../../base/components';
import { toAttachmentMap } from '../../base/components/files/toAttachmentMap';
import { FieldStore, KeyboardAccessory, RichTextField, type FieldInput } from '../../base/components/richText';
import { logFailure } from '../../base/logFailure';
import { convert } from '../../base/persistent';
import type { Id } from '../../base/types';
import { useTheme } from '../../contants/styles';
import type { AttachmentMap } from '../../messenger/types';
import { showAlert } from '../../platform/alert';
import { choosePhotos, type PhotoEntry } from '../../platform/photos';
import { getHeadingColor } from '../../session/selectors';
import { commentUi } from '../actions';

interface Props {
  /** The entry's group. */
  grandParentId: Id;
  /** The entry. */
  parentId: Id;
  /** Receives the text field. */
  inputRef: (input: FieldInput) => void;
  onSend: () => void;
}

/** Writes a comment: a text, a photo, or both. */
export function CommentField({ grandParentId, parentId, inputRef, onSend }: Props) {
  const dispatch = useDispatch();
  const theme = useTheme();
  const color = useSelector(getHeadingColor);
  const [field] = useState(() => new FieldStore());
  const [photo, setPhoto] = useState<PhotoEntry>();
  const hasText = useSyncExternalStore(field.follow, () => field.text.trim() !== '');

  const choose = () =>
    choosePhotos().then(
      ([chosen]) => chosen && setPhoto(chosen),
      (error: unknown) => {
        logFailure('choosing a photo', error);
        showAlert('Không mở được ảnh', 'Vui lòng thử lại.');
      },
    );
  const send = () => {
    const content = field.text.trim();
    if (!content && !photo) return;
    const attachments = OrderedMap(Object.entries(toAttachmentMap(photo ? [photo] : []))).map((record) => convert(record)) as AttachmentMap;
    dispatch(commentUi.add({ grandParentId, parentId, content, attachments, fromMobile: true }));
    field.clear();
    setPhoto(undefined);
    onSend();
  };

  return (
    <KeyboardAccessory height={0}>
      <View style={[styles.bar, { backgroundColor: theme.headerConversation }]}>
        {photo && (
          <View style={styles.photo}>
            <Image source={photo.image.uri} contentFit="cover" accessibilityLabel="Ảnh sẽ gửi" style={styles.picture} />
            <ImageButton icon="close-circle" label="Bỏ ảnh" color="#616161" onPress={() => setPhoto(undefined)} style={styles.remove} />
          </View>
        )}
        <View style={styles.row}>
          <ImageButton icon="image" label="Chọn ảnh" color={color} onPress={() => void choose()} />
          <View style={[styles.field, { backgroundColor: theme.backGroundMessagePost }]}>
            <RichTextField
              store={field}
              characterStyles={{}}
              accessibilityLabel="Viết bình luận"
              placeholder="Viết bình luận…"
              color={theme.colorTextInput}
              maxHeight={106}
              setRefInput={inputRef}
              onSubmit={send}
            />
          </View>
          {(hasText || photo) && <ImageButton icon="send" label="Gửi" color={color} onPress={send} />}
        </View>
      </View>
    </KeyboardAccessory>
  );
}

const styles = StyleSheet.create({
  bar: { paddingVertical: 4, boxShadow: '0 -1px 4px #0002' },
  row: { flexDirection: 'row', alignItems: 'flex-end', paddingRight: 8 },
  field: { flex: 1, marginRight: 4, borderRadius: 22 },
  photo: { flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: 12, paddingVertical: 8 },
  picture: { width: 80, height: 80, borderRadius: 10, backgroundColor: '#dddfe2' },
  remove: { marginLeft: -22, marginTop: -16 },
});
