import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from '../../contants/styles';
import { WebView, type WebViewProps } from '../../platform/webView';
import { NotLoaded } from './NotLoaded';

interface Props extends Omit<WebViewProps, 'source' | 'incognito' | 'style'> {
  uri: string;
}

/** A page of others, inside the client. It leaves no cookies behind, and can be asked for again when it didn't come. */
export function PageView({ uri, onError, ...page }: Props) {
  const { backGroundTab } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const [failed, setFailed] = useState<string>();
  // Whatever else an address could lead to, files of the phone among them, is no page of others.
  if (failed === uri || !/^\s*https?:/i.test(uri)) {
    return (
      <View style={[styles.view, styles.failed, { backgroundColor: backGroundTab }]}>
        <NotLoaded
          text="Hiện không truy cập được. Vui lòng sử dụng kết nối/mạng nội bộ để truy cập"
          button="Tải lại"
          onRetry={() => setFailed(undefined)}
        />
      </View>
    );
  }
  const fail = () => {
    setFailed(uri);
    onError?.();
  };
  // Pages that name no colour of their own are meant for white, and none knows of the phone's own bar.
  return <WebView {...page} source={{ uri }} incognito onError={fail} style={[styles.view, styles.paper, { marginBottom: bottom }]} />;
}

const styles = StyleSheet.create({
  view: { flex: 1 },
  paper: { backgroundColor: '#fff' },
  failed: { justifyContent: 'center' },
});
