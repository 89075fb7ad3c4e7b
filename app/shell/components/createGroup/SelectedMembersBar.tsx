import { List } from 'immutable';
import { StyleSheet, View } from 'react-native';
import { TextButton } from '../../../base/components/buttons/TextButton';
import { PersistentVirtualList } from '../../../base/components/lists/PersistentVirtualList';
import { BarRoom } from '../../../base/components/screens/barRoom';
import { AppText } from '../../../base/components/texts/AppText';
import type { Id } from '../../../base/types';
import { fontSizes, useTheme } from '../../../contants/styles';
import { SelectedMemberItem } from './SelectedMemberItem';
import { useAccentColor } from './useAccentColor';

interface Props {
  memberIds: Id[];
  onRemoveMember: (userId: Id) => void;
  onNext: () => void;
}

const LEAST_MEMBERS = 2;

export function SelectedMembersBar({ memberIds, onRemoveMember, onNext }: Props) {
  const theme = useTheme();
  const accent = useAccentColor();
  if (memberIds.length === 0) return null;
  return (
    <View style={[styles.bar, { backgroundColor: theme.backGroundListMember }]}>
      <View style={styles.title}>
        <AppText text="Thành viên nhóm" style={[styles.text, { color: theme.colorTextMemberGroup }]} />
        <TextButton text="Tiếp" color={accent} disabled={memberIds.length < LEAST_MEMBERS} onPress={onNext} />
      </View>
      <PersistentVirtualList
        horizontal
        data={List(memberIds)}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.members}
        renderItem={({ item }) => <SelectedMemberItem userId={item} onRemoveMember={onRemoveMember} />}
      />
      <BarRoom />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingTop: 4, paddingBottom: 10 },
  title: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', paddingLeft: 16 },
  text: { fontSize: fontSizes.large },
  members: { paddingHorizontal: 12, gap: 8 },
});
