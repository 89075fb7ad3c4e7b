import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from '../../../platform/webViews/webView';
import { editorPage } from './EditorWebView';

interface Props {
  /** Until then the screen itself has enough to load. */
  pause?: number;
}

/**
 * Stands where people are about to write. To start a web view and to compile the editor takes longer than all the rest
 * of opening the composer; beside a page that has the same address, its own is spared both.
 */
export function EditorPageAtHand({ pause = 700 }: Props) {
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), pause);
    return () => clearTimeout(timer);
  }, [pause]);
  if (!isDue) return null;
  return (
    <View style={styles.unseen}>
      <WebView title="" source={editorPage} />
    </View>
  );
}

const styles = StyleSheet.create({ unseen: { display: 'none' } });
