import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { WebView, type WebViewProps } from '../../../platform/webViews/webView';
import { NotLoaded } from '../loading/NotLoaded';

interface Props extends Omit<WebViewProps, 'source' | 'incognito' | 'style'> {
  uri: string;
}

/** A page of others, inside the client. It leaves no cookies behind, and can be asked for again when it didn't come. */
export function PageView({ uri, onError, ...page }: Props) {
  const { bottom } = useSafeAreaInsets();
  const [failed, setFailed] = useState<string>();
  // Whatever else an address could lead to, files of the phone among them, is no page of others.
  if (failed === uri || !/^\s*https?:/i.test(uri)) {
    return (
      <NotLoaded
        isScreen
        text="Hiện không truy cập được. Vui lòng sử dụng kết nối/mạng nội bộ để truy cập"
        button="Tải lại"
        onRetry={() => setFailed(undefined)}
      />
    );
  }
  const fail = () => {
    setFailed(uri);
    onError?.();
  };
  // Pages that name no colour of their own are meant for white, and none knows of the phone's own bar.
  return <WebView {...page} source={{ uri }} incognito onError={fail} style={[styles.paper, { marginBottom: bottom }]} />;
}

const styles = StyleSheet.create({ paper: { flex: 1, backgroundColor: '#fff' } });
