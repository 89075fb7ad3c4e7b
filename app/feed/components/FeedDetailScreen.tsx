import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { BackHeader, ThemeBackground } from '../../base/components';
import type { RootState } from '../../base/types';
import { isDarkTheme, useTheme } from '../../contants/styles';
import { groupSelectors } from '../../organisation/selectors';
import { getColorTheme, getTheme } from '../../session/selectors';
import type { ScreenProps } from '../../shell/navigation/types';
import { COMMENT_ACTION, commentUiAction } from '../actions';
import { entrySelector } from '../selectors';
import { COLUMN } from './column';
import { CommentField } from './CommentField';
import { CommentList } from './CommentList';
import { CommentReactionHeader } from './CommentReactionHeader';
import { EntryCard } from './EntryCard';
import { SeenListModal } from './SeenListModal';
import { useOffersReactions } from './useOffersReactions';

const KIND_COLORS: Record<string, string | undefined> = { urgen: '#f42d54', notify_cd: '#f8c06c' };

/** One entry in full, with what people say about it. */
export function FeedDetailScreen({ navigation, route }: ScreenProps<'FeedDetailScreen'>) {
  const { entryId, groupId, type = '', camnang, hiddenEntryInfo, notSignIn = false } = route.params;
  const theme = useTheme();
  const scroll = useRef<ScrollView>(null);
  const isDark = isDarkTheme(useSelector(getTheme));
  const companyColor = useSelector(getColorTheme);
  const groupName = useSelector((state: RootState) => groupSelectors.getGroupName(state, groupId)) || route.params.groupName;
  const isLoaded = useSelector((state: RootState) => Boolean(entrySelector.get(state, entryId)?.get('data')));
  const takesComments = useSelector((state: RootState) => entrySelector.getSettings(state, entryId).get('disableComment') !== true);
  const kindColor = KIND_COLORS[type];
  const [surface, heading] = isDark ? [theme.backGroundTab, '#fff'] : kindColor ? [kindColor, '#fff'] : ['#fff', companyColor];
  const hasComments = isLoaded && !notSignIn;
  const offersReactions = useOffersReactions();
  const hasSent = useRef(false);
  const showOwnComment = () => {
    if (hasSent.current) scroll.current?.scrollToEnd();
    hasSent.current = false;
  };

  return (
    <View style={[styles.screen, { backgroundColor: theme.backGroundColor }]}>
      <ThemeBackground>
        <View style={styles.screen}>
          <SafeAreaView edges={['top']} style={[styles.header, { backgroundColor: surface }]}>
            <BackHeader navigationApp={navigation} text={groupName || 'Bảng Tin'} colorText={heading} />
          </SafeAreaView>
          <ScrollView
            ref={scroll}
            keyboardShouldPersistTaps="handled"
            style={styles.screen}
            contentContainerStyle={styles.content}
            onContentSizeChange={showOwnComment}
          >
            <View style={{ backgroundColor: theme.backGroundTransparent }}>
              <EntryCard mode="full" parentId={groupId} colorTime={kindColor} {...{ entryId, camnang, hiddenEntryInfo }} />
              {hasComments && (
                <>
                  <SeenListModal parentId={entryId} style={styles.seen} />
                  {offersReactions && <CommentReactionHeader parentId={entryId} />}
                  <CommentList
                    grandParentId={groupId}
                    parentId={entryId}
                    queryId={entryId}
                    getListAction={commentUiAction.getListComment}
                    condition={readOn}
                  />
                </>
              )}
            </View>
          </ScrollView>
          {hasComments && takesComments && (
            <CommentField
              grandParentId={groupId}
              parentId={entryId}
              inputRef={(input) => void (route.params.showKeyBoard && input.focus())}
              onSend={() => void (hasSent.current = true)}
            />
          )}
        </View>
      </ThemeBackground>
    </View>
  );
}

/** Whoever comes back after many new comments gets them all. */
const readOn = { actionKey: COMMENT_ACTION.GET_NEW };

const styles = StyleSheet.create({
  screen: { flex: 1 },
  seen: { marginHorizontal: 15 },
  header: { zIndex: 1, boxShadow: '0 1px 4px #0002' },
  content: { width: '100%', maxWidth: COLUMN, alignSelf: 'center', paddingBottom: 20 },
});
