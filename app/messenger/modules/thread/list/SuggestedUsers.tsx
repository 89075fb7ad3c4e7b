import { is } from 'immutable';
import { useMemo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { createActionNoAppID } from '../../../../base/actions';
import { MediumText, OnlineUserAvatar, UserFullName } from '../../../../base/components';
import { Contained } from '../../../../base/components/Contained';
import type { Id, RootState } from '../../../../base/types';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { getIdsDB } from '../../../../organisation/selectors';
import { getMeId } from '../../../../session/selectors';
import { directThreadId } from '../../../ids';
import { getThreadSelectedId, userThreadIdsSelector } from '../../../selectors';

interface Props {
  limit: number;
  height: number;
  onPress: (threadId: Id) => void;
}

/** People of the company whom the user has no direct thread with yet. */
export function SuggestedUsers({ limit, height, onPress }: Props) {
  const theme = useTheme();
  const candidates = useSelector(getIdsDB);
  const meId = useSelector(getMeId);
  const threadIds = useSelector((state: RootState) => userThreadIdsSelector.getConversationIds(state, meId), is);
  const userIds = useMemo(
    () => candidates.toSeq().filter((id) => id !== meId && !threadIds.has(directThreadId(id))).take(limit).toArray(),
    [candidates, meId, threadIds, limit],
  );
  if (userIds.length === 0) return null;
  return (
    <View>
      <MediumText accessibilityRole="header" text="Gợi ý trò chuyện" style={[styles.title, { color: theme.colorNickName }]} />
      {userIds.map((userId) => (
        <Contained key={userId} recordId={userId}><SuggestedUserRow userId={userId} height={height} onPress={onPress} /></Contained>
      ))}
    </View>
  );
}

function SuggestedUserRow({ userId, height, onPress }: Omit<Props, 'limit'> & { userId: Id }) {
  const theme = useTheme();
  const dispatch = useDispatch();
  const threadId = directThreadId(userId);
  const isSelected = useSelector((state: RootState) => getThreadSelectedId(state) === threadId);
  const start = () =>
    requestAnimationFrame(() => {
      onPress(threadId);
      dispatch(createActionNoAppID('START_CHAT_WITH_USER', { threadId }));
    });
  return (
    <Pressable
      accessibilityRole="button"
      onPress={start}
      style={[styles.row, { height }, isSelected && { backgroundColor: theme.colorThreadSelected }]}
    >
      <OnlineUserAvatar userId={userId} size="larger" showOnline />
      <UserFullName userId={userId} numberOfLines={1} style={[styles.name, { color: theme.titleColor }]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 12, marginHorizontal: 20, fontSize: fontSizes.small },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20 },
  name: { flex: 1, fontSize: fontSizes.large },
});
