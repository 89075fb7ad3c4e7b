import { useEffect, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { AppText, BackHeader, TextButton } from '../../base/components';
import { useSolidStatusBar } from '../../base/components/screens/useSolidStatusBar';
import { useListening, type Listening } from '../../base/components/voice/useListening';
import type { RootState } from '../../base/types';
import { useTheme } from '../../contants/styles';
import { COMPANY_CONFIG_KEYS, companyConfigSelectors } from '../../organisation/selectors';
import { isTablet } from '../../platform/app';
import { showAlert } from '../../platform/layers/alert';
import type { ScreenProps } from '../../shell/navigation/types';
import { readTextAction } from '../actions';

const BLUE = '#0f67b8';
const labels: Record<Listening, string> = { read: 'Nghe', wait: 'Đang tải', reading: 'Dừng', stop: 'Nghe tiếp', reload: 'Nghe' };

/** Reads the text of a photo to whoever can't read it easily. */
export function ReadText({ navigation, route }: ScreenProps<'ReadText'>) {
  const dispatch = useDispatch();
  const { backGroundTab, titleColor } = useTheme();
  const photo = route.params.response.data ?? '';
  const [found, setFound] = useState<{ text?: string | undefined }>();
  useEffect(() => {
    dispatch(readTextAction.find(photo, (text) => setFound({ text })));
    return () => void dispatch(readTextAction.leave());
  }, [dispatch, photo]);
  useSolidStatusBar('#ffffff');

  const text = found?.text === '' ? 'Không có văn bản được tìm thấy' : found?.text;
  const note = found ? 'Có lỗi xảy ra. Vui lòng kiểm tra lại chất lượng ảnh chụp và thử lại' : 'Đang xử lý...';
  return (
    <SafeAreaView style={styles.edges}>
      <BackHeader navigationApp={navigation} text="Đọc văn bản" colorText="#fff" sizeIcon={30} styleHeader={styles.bar} />
      <View style={[styles.body, { backgroundColor: backGroundTab }]}>
        <ScrollView contentContainerStyle={styles.page}>
          {!found && <ActivityIndicator color={BLUE} />}
          <AppText selectable accessibilityLiveRegion="polite" text={text ?? note} style={[styles.text, { color: titleColor }]} />
        </ScrollView>
        <SpeechButton text={text} />
      </View>
    </SafeAreaView>
  );
}

function SpeechButton({ text }: { text: string | undefined }) {
  const dispatch = useDispatch();
  const service = useSelector((state: RootState) => companyConfigSelectors.getConfig(state, COMPANY_CONFIG_KEYS.serviceTextToSpeech));
  const { status, open, giveUp, press } = useListening('read', () => showAlert('Lấy tệp tin thất bại. Vui lòng thử lại.'));
  const speak = () => dispatch(readTextAction.speak({
    text: text ?? '',
    service,
    onSound: open,
    onFailure: (reason) => {
      giveUp();
      showAlert(reason);
    },
  }));
  return <TextButton text={labels[status]} fill={BLUE} disabled={text === undefined} onPress={() => press(speak)} style={styles.button} />;
}

const styles = StyleSheet.create({
  edges: { flex: 1, backgroundColor: BLUE },
  bar: { height: 56 },
  body: { flex: 1, paddingHorizontal: isTablet ? 50 : 20 },
  page: { gap: 12, paddingVertical: 20 },
  text: { fontSize: isTablet ? 24 : 16, lineHeight: isTablet ? 36 : 24 },
  button: { alignSelf: 'center', minWidth: 160, marginVertical: 16 },
});
