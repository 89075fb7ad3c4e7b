import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { InfiniteList } from '../../../base/components';
import { TitledScreen } from '../../../base/components/screens/TitledScreen';
import type { ActionCondition, RootState } from '../../../base/types';
import { useTheme } from '../../../contants/styles';
import { userUi } from '../../../organisation/actions';
import { usersSelector } from '../../../organisation/selectors';
import { getCompanyId, isMe } from '../../../session/selectors';
import type { ScreenProps } from '../../../shell/navigation/types';
import { entryUiAction } from '../../actions';
import { getPageKey } from '../../selectors';
import { EntryList } from '../EntryList';
import { FeedEntryItem } from '../FeedEntryItem';
import { EntryFeedMenu } from '../menus/EntryFeedMenu';
import { NotOpened } from '../NotOpened';
import { useOpened } from '../useOpened';
import { WriteButton } from '../WriteButton';
import { PageHeader } from './PageHeader';
import { WaitingEntries } from './WaitingEntries';

const PagedEntries = InfiniteList(function PageEntries(list: ComponentProps<typeof EntryList>) {
  // Whoever comes back may have written here.
  useFocusEffect(list.decorateGetListRef.getFirst);
  return <EntryList {...list} />;
});

/** Somebody's own page, with all that is written there. */
export function PersonalPage({ navigation, route }: ScreenProps<'BlogApp'>) {
  const { blogId } = route.params;
  const { backGroundColorFeed, backGroundTransparent } = useTheme();
  const companyId = useSelector(getCompanyId);
  const listKey = useSelector((state: RootState) => getPageKey(state, blogId));
  const searchParams = useMemo(() => ({ companyId }), [companyId]);
  const person = useSelector((state: RootState) => usersSelector.get(state, blogId))?.get('data');
  const [asking, ask] = useOpened(useCallback((condition: ActionCondition) => userUi.get(blogId, condition), [blogId]));
  const isMine = useSelector((state: RootState) => isMe(state, blogId));
  const header = (
    <>
      <PageHeader userId={blogId} />
      {isMine && (
        <View style={{ backgroundColor: backGroundTransparent }}>
          <WriteButton text="Bạn đang nghĩ gì?" onPress={() => navigation.navigate('AddPageEntry')} />
        </View>
      )}
      {isMine && <WaitingEntries pageId={blogId} />}
      <View style={styles.gap} />
    </>
  );
  return (
    <TitledScreen ground={backGroundColorFeed} navigationApp={navigation} text={person?.get('fullName') ?? 'Trang cá nhân'}>
      {!person?.get('id') && <NotOpened asking={asking} onRetry={ask} />}
      {/* Without a company nobody's list can be named yet. */}
      {Boolean(person?.get('id') && companyId) && (
        <PagedEntries
          key={listKey}
          listKey={listKey}
          queryId={blogId}
          searchKey={listKey}
          searchParams={searchParams}
          limit={5}
          getListAction={entryUiAction.getTimeline}
          isRefreshable
          header={header}
          renderEntry={(entryId) => (
            <FeedEntryItem entryId={entryId} parentId={blogId} option={isMine && <EntryFeedMenu parentId={blogId} entryId={entryId} />} />
          )}
          emptyText="Chưa có bài viết nào"
        />
      )}
    </TitledScreen>
  );
}

const styles = StyleSheet.create({ gap: { height: 8 } });
