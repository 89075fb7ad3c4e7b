import Ionicons from '@expo/vector-icons/Ionicons';
import { useCallback, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { AppText, BackHeader, MediumText, SendUndoButton } from '../../../../base/components';
import { ModalLayer } from '../../../../base/components/layers/ModalLayer';
import { ScreenFrame } from '../../../../base/components/screens/barRoom';
import type { Id } from '../../../../base/types';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { RecentThreads } from './RecentThreads';
import { ThreadSearch } from './ThreadSearch';

interface Props {
  onBack: () => void;
  /** Answers false when there is nothing to send. */
  onSend: (threadId: Id) => boolean | void;
  /** Shows what is sent. */
  children: ReactNode;
}

/** Sends one thing to as many conversations as the user likes, each by itself. */
export function ShareThreadPicker({ onBack, onSend, children }: Props) {
  const theme = useTheme();
  const [isSearching, setSearching] = useState(false);
  const [sentIds, setSentIds] = useState<readonly Id[]>([]);
  const renderSend = useCallback((threadId: Id) => {
    const send = () => {
      const isSent = onSend(threadId) !== false;
      if (isSent) setSentIds((ids) => [...ids, threadId]);
      return isSent;
    };
    return <SendUndoButton isSent={sentIds.includes(threadId)} onSend={send} />;
  }, [onSend, sentIds]);
  const closeSearch = () => setSearching(false);

  return (
    <ScreenFrame style={[styles.screen, { backgroundColor: theme.backGroundTab }]}>
      <BackHeader navigationApp={{ goBack: onBack }} text="Gửi đến" colorText={theme.titleColor} />
      <RecentThreads renderEnd={renderSend}>
        {children}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Tìm kiếm"
          onPress={() => setSearching(true)}
          style={[styles.search, { backgroundColor: theme.backGroundMessagePost }]}
        >
          <Ionicons name="search" size={20} color={theme.colorFonText} />
          <AppText text="Tìm kiếm" style={[styles.text, { color: theme.colorFonText }]} />
        </Pressable>
        <MediumText accessibilityRole="header" text="Gần đây" style={[styles.label, { color: theme.titleColor }]} />
      </RecentThreads>
      {isSearching && (
        <ModalLayer label="Tìm kiếm" onRequestClose={closeSearch}>
          <ThreadSearch onBack={closeSearch} renderEnd={renderSend} />
        </ModalLayer>
      )}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  search: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, marginHorizontal: 16, marginTop: 12, paddingHorizontal: 16, borderRadius: 22 },
  text: { fontSize: fontSizes.large },
  label: { marginHorizontal: 16, marginTop: 16, marginBottom: 4, fontSize: fontSizes.large },
});
