import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ImageButton } from '../../base/components';
import { BottomSheet, SheetOption } from '../../base/components/layers/BottomSheet';
import type { Id } from '../../base/types';
import type { AppNavigation } from '../../shell/navigation/types';
import { notBuiltYet } from './notBuiltYet';

interface Props {
  groupId: Id;
  color: string;
}

/** Leads to the members of a group. */
export function GroupMemberMenuButton({ groupId, color }: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <ImageButton icon="ellipsis-horizontal" size={20} color={color} label="Tùy chọn nhóm" onPress={() => setOpen(true)} />
      {isOpen && <GroupMemberMenu groupId={groupId} onClose={() => setOpen(false)} />}
    </>
  );
}

function GroupMemberMenu({ groupId, onClose }: { groupId: Id; onClose: () => void }) {
  const navigation = useNavigation<AppNavigation>();
  const choose = (act: () => void) => () => {
    onClose();
    act();
  };
  return (
    <BottomSheet label="Tùy chọn nhóm" onClose={onClose}>
      <SheetOption icon="people-outline" label="Thành viên" onPress={choose(() => navigation.navigate('MemberGroupList', { groupId }))} />
      <SheetOption icon="git-branch-outline" label="Thêm nhóm con" onPress={choose(() => notBuiltYet('Thêm nhóm con'))} />
      <SheetOption icon="person-add-outline" label="Thêm thành viên" onPress={choose(() => notBuiltYet('Thêm thành viên'))} />
    </BottomSheet>
  );
}
