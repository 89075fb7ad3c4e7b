import { memo, useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AppText } from '../../base/components/AppText';
import { BoldText } from '../../base/components/BoldText';
import { Pulse } from '../../base/components/Pulse';
import type { Id, RootState } from '../../base/types';
import { awaited_gray, useTheme } from '../../contants/styles';
import { groupUiAction } from '../../organisation/actions';
import { groupSelectors, hasGroupSelectors } from '../../organisation/selectors';
import { updateGroupIdSelected } from '../../session/actions';
import { getCompanyId, getMeId } from '../../session/selectors';
import type { AppNavigation } from '../navigation/types';

/** The user's groups in one row, so that what stands below keeps its place however many there are. */
export function HomeGroups({ navigationApp }: { navigationApp: AppNavigation }) {
  const dispatch = useDispatch();
  const theme = useTheme();
  const meId = useSelector(getMeId);
  const companyId = useSelector(getCompanyId);
  const ids = useSelector((state: RootState) => hasGroupSelectors.getItemIds(state, hasGroupSelectors.getCurrentSearchKey(state)));
  const [isAnswered, setAnswered] = useState(false);
  useEffect(() => {
    if (meId && companyId) dispatch(groupUiAction.getList(meId, companyId, { fetchIsFinished: () => setAnswered(true) }));
  }, [dispatch, meId, companyId]);
  if (isAnswered && ids.isEmpty()) return null;

  const open = (groupId: Id) => {
    dispatch(updateGroupIdSelected(groupId));
    navigationApp.navigate('DetailGroupScreen', { groupId });
  };
  return (
    <View style={[styles.section, { backgroundColor: theme.backGroundTab }]}>
      <BoldText accessibilityRole="header" aria-level={2} style={[styles.heading, { color: theme.titleColor }]}>Nhóm của bạn</BoldText>
      <ScrollView horizontal contentContainerStyle={styles.row}>
        {ids.isEmpty() && placeholders}
        {ids.toArray().map((id) => <GroupTile key={id} groupId={id} onPress={open} />)}
      </ScrollView>
    </View>
  );
}

const GroupTile = memo(function GroupTile({ groupId, onPress }: { groupId: Id; onPress: (groupId: Id) => void }) {
  const { textAppColor } = useTheme();
  const name = useSelector((state: RootState) => groupSelectors.getGroupName(state, groupId));
  const icon = useSelector((state: RootState) => groupSelectors.getGroupIcon(state, groupId));
  const unread = useSelector((state: RootState) => hasGroupSelectors.getUnread(state, groupId, hasGroupSelectors.getCurrentSearchKey(state))) ?? 0;
  if (!name) return null;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={unread > 0 ? `${name}, ${unread} bài mới` : name}
      onPress={() => onPress(groupId)}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      <Image source={{ uri: icon }} accessibilityLabel="" style={styles.icon} />
      {unread > 0 && (
        <View style={styles.badge}>
          <AppText text={unread > 99 ? '99+' : String(unread)} allowFontScaling={false} style={styles.count} />
        </View>
      )}
      <AppText numberOfLines={2} text={name} style={[styles.label, { color: textAppColor }]} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  section: { borderRadius: 16, paddingVertical: 14 },
  heading: { marginHorizontal: 16, marginBottom: 8, fontSize: 16 },
  row: { minHeight: 110, paddingHorizontal: 8 },
  tile: { width: 90, alignItems: 'center', paddingVertical: 8, paddingHorizontal: 4, gap: 8 },
  pressed: { opacity: 0.6 },
  icon: { width: 52, height: 52, borderRadius: 16 },
  awaited: { backgroundColor: awaited_gray },
  badge: {
    position: 'absolute', top: 4, right: 14, minWidth: 20, height: 20, paddingHorizontal: 5, justifyContent: 'center', borderWidth: 1, borderColor: '#fff',
    borderRadius: 10, backgroundColor: '#d32f2f',
  },
  count: { color: '#fff', fontSize: 11, fontWeight: 'bold', textAlign: 'center' },
  label: { fontSize: 13, textAlign: 'center' },
});

const placeholders = [0, 1, 2, 3].map((place) => (
  <Pulse key={place} style={styles.tile}><View style={[styles.icon, styles.awaited]} /></Pulse>
));
