import { useCallback, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, TextInput, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { AppText, BackHeader } from '../../../../base/components';
import { logFailure } from '../../../../base/logFailure';
import type { Id } from '../../../../base/types';
import { fontSizes, tolm_blue, useTheme } from '../../../../contants/styles';
import { familyOf } from '../../../../contants/styles/faces';
import { shareExtensionModule, type SharedContent } from '../../../../platform/host/hostEvents';
import { requestPermission } from '../../../../platform/permissions';
import { messageUI } from '../../../actions';
import { FilePreview } from './FilePreview';
import { ShareThreadPicker } from './ShareThreadPicker';
import { isFile, toFiles } from './sharedFile';

/** The share extension's screen, from what the host hands over. */
export function Share() {
  const { backGroundTab, titleColor } = useTheme();
  const [shared, setShared] = useState<SharedContent>();
  const [note, setNote] = useState('');
  useEffect(() => {
    takeShared().then(
      (taken) => (typeof taken === 'string' ? setNote(taken) : setShared(taken)),
      (error: unknown) => {
        logFailure('reading what is shared', error);
        setNote('Không đọc được nội dung chia sẻ.');
      },
    );
  }, []);
  if (shared) return isFile(shared) ? <SharedFile shared={shared} /> : <SharedText text={shared.value} />;
  return (
    <View style={[styles.screen, { backgroundColor: backGroundTab }]}>
      <BackHeader navigationApp={{ goBack: close }} text="Gửi đến" colorText={titleColor} />
      <View style={styles.middle}>
        {note ? <AppText text={note} style={[styles.note, { color: titleColor }]} /> : <ActivityIndicator size="large" color={tolm_blue} />}
      </View>
    </View>
  );
}

const close = () => shareExtensionModule.close();

/** Answers the reason when there is nothing to send. */
async function takeShared(): Promise<SharedContent | string> {
  const shared = await shareExtensionModule.data();
  if (!shared.value) return 'Không có nội dung để chia sẻ.';
  const mayRead = !isFile(shared) || (await requestPermission('readPhotos', {
    title: 'Xem ảnh trên máy',
    message: 'Ứng dụng cần xem được ảnh và tệp trên máy để gửi đi.',
  }));
  return mayRead ? shared : 'Hãy cho phép ứng dụng xem ảnh và tệp trong phần cài đặt của máy.';
}

function SharedText({ text }: { text: string }) {
  const theme = useTheme();
  const dispatch = useDispatch();
  const written = useRef(text);
  const send = useCallback((threadId: Id) => {
    const content = written.current.trim();
    if (content) dispatch(messageUI.forwardMessages({ parentId: threadId, content }));
    return content !== '';
  }, [dispatch]);
  return (
    <ShareThreadPicker onBack={close} onSend={send}>
      <TextInput
        multiline
        accessibilityLabel="Nội dung chia sẻ"
        placeholder="Nội dung chia sẻ"
        placeholderTextColor={theme.colorFonText}
        defaultValue={text}
        onChangeText={(changed) => void (written.current = changed)}
        style={[
          styles.text,
          { color: theme.colorTextInput, backgroundColor: theme.backGroundMessagePost, outlineColor: theme.colorIconMessPost },
        ]}
      />
    </ShareThreadPicker>
  );
}

function SharedFile({ shared }: { shared: SharedContent }) {
  const dispatch = useDispatch();
  const send = useCallback(
    (threadId: Id) => void dispatch(messageUI.forwardMessages({ parentId: threadId, files: toFiles(shared) })),
    [dispatch, shared],
  );
  return (
    <ShareThreadPicker onBack={close} onSend={send}>
      <FilePreview files={Object.values(toFiles(shared)).map(({ data }) => data)} />
    </ShareThreadPicker>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  note: { fontSize: fontSizes.large, textAlign: 'center' },
  text: {
    minHeight: 96, maxHeight: 180, marginHorizontal: 16, marginTop: 4, padding: 14, borderRadius: 14, fontFamily: familyOf('Roboto-Regular'),
    fontSize: fontSizes.large, textAlignVertical: 'top',
  },
});
