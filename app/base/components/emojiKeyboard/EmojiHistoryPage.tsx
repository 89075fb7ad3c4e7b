import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { tolm_gray } from '../../../contants/styles';
import { uiAppActions } from '../../../messenger/actions';
import { getEmotionHistory } from '../../../messenger/selectors';
import { emojiPages } from '../../emoji/emojiPages';
import { storage } from '../../storage';
import { AppText } from '../texts/AppText';
import { EmojiGrid, type EmojiGridProps } from './EmojiGrid';

const SHOWN = 50;
const names = new Map(Object.values(emojiPages).flatMap(({ emojis }) => emojis.map(({ text, name }) => [text, name])));

/** What was picked last, on any of the emoji keyboards. */
export function EmojiHistoryPage(props: Omit<EmojiGridProps, 'emojis'>) {
  const dispatch = useDispatch();
  const history = useSelector(getEmotionHistory);
  useEffect(() => {
    void storage.get('historyIcons').then((stored) => {
      if (stored) dispatch(uiAppActions.ui.updateEmotionHistory(stored.split(',').slice(0, SHOWN)));
    });
  }, [dispatch]);
  const emojis = [...history].map((text) => ({ text, name: names.get(text) ?? text }));
  if (emojis.length === 0) return <AppText text="Biểu tượng bạn chọn sẽ hiện ở đây" style={styles.hint} />;
  return <EmojiGrid {...props} emojis={emojis} />;
}

const styles = StyleSheet.create({ hint: { marginTop: 40, textAlign: 'center', color: tolm_gray } });
