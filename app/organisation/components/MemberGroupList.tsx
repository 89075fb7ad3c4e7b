import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import {
  AppText, InfiniteList, NotLoaded, OnlineUserAvatar, PersistentVirtualList, UserFullName,
  type GetListAction, type PagedListProps,
} from '../../base/components';
import { useOlderItems } from '../../base/components/lists/useOlderItems';
import { TitledScreen } from '../../base/components/screens/TitledScreen';
import type { Id, RootState } from '../../base/types';
import { fontSizes, useTheme } from '../../contants/styles';
import { FeedLoadingCard, LoadMoreList } from '../../feed/components/placeholders';
import type { AppNavigation, ScreenProps } from '../../shell/navigation/types';
import { groupUserUiAction } from '../actions';
import { groupConstants } from '../constants';
import { groupMemberSelectors } from '../selectors';

const { ADMIN, MOD } = groupConstants.GROUP_MEMBER_TYPE;
const PAGE = 20;

/** Everyone who belongs to a group. */
export function MemberGroupList({ navigation, route }: ScreenProps<'MemberGroupList'>) {
  const { groupId } = route.params;
  // Apart from the group's own list, which holds plain members only.
  const listKey = `${groupId}_all`;
  return (
    <TitledScreen navigationApp={navigation} text="Thành viên">
      <PagedMembers
        listKey={listKey}
        queryId={groupId}
        searchKey={listKey}
        searchParams={everyone}
        limit={PAGE}
        getListAction={getMembers}
      />
    </TitledScreen>
  );
}

const everyone = { type: 'user', role: '' };
const getMembers: GetListAction = (groupId, getType, finished, searchKey, params, condition) =>
  groupUserUiAction.getList(groupId, 'member', undefined, finished, params, { ...condition, searchKey, getType });

const PagedMembers = InfiniteList(function Members({
  listKey, decorateGetListRef: pager, getListFinishDecorate, loadingNewer, loadingOlder,
}: PagedListProps & { listKey: string }) {
  const itemIds = useSelector((state: RootState) => groupMemberSelectors.getMemberIds(state, listKey));
  const ids = useMemo(() => itemIds.toList(), [itemIds]);
  const isWhole = useSelector((state: RootState) => groupMemberSelectors.getInfo(state, listKey, 'older204') === true);
  const { isCutOff, paging } = useOlderItems({ pager, size: ids.size, isWhole, loadingOlder, nearEnd: 600 });
  if (ids.isEmpty()) {
    const hasFailed = getListFinishDecorate && !loadingNewer;
    return hasFailed ? <NotLoaded text="Không tải được danh sách thành viên." onRetry={pager.getNewer} /> : <LoadMoreList loadingComp={<FeedLoadingCard />} />;
  }
  return (
    <PersistentVirtualList
      data={ids}
      renderItem={({ item }) => <Member listKey={listKey} userId={item} />}
      contentContainerStyle={styles.column}
      {...paging}
      ListFooterComponent={isCutOff ? <NotLoaded text="Không tải được các thành viên khác." onRetry={pager.getOlder} /> : null}
    />
  );
});

function Member({ listKey, userId }: { listKey: string; userId: Id }) {
  const navigation = useNavigation<AppNavigation>();
  const { titleColor, colorTextMemberGroup } = useTheme();
  const roles = new Set(useSelector((state: RootState) => groupMemberSelectors.getRoles(state, listKey, userId)));
  const role = roles.has(ADMIN) ? 'Quản trị viên' : roles.has(MOD) ? 'Người điều hành' : '';
  return (
    <Pressable
      accessibilityRole="link"
      onPress={() => navigation.navigate('BlogApp', { blogId: userId })}
      style={({ pressed }) => [styles.member, pressed && styles.pressed]}
    >
      <OnlineUserAvatar userId={userId} size="larger" />
      <View style={styles.texts}>
        <UserFullName userId={userId} numberOfLines={1} style={[styles.name, { color: titleColor }]} />
        {role !== '' && <AppText text={role} style={{ color: colorTextMemberGroup }} />}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 640, alignSelf: 'center', paddingVertical: 8 },
  member: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingHorizontal: 15 },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: fontSizes.large },
});
