import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import type { ComponentProps } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { tolm_black } from '../../../contants/styles';
import { getUserKeltOni } from '../../../session/selectors';
import type { AppNavigation } from '../../../shell/navigation/types';
import { memberOf } from '../../memberOf';
import type { Id, PersistentMap, RootState } from '../../types';
import { ModalWrapper } from '../layers/ModalWrapper';
import { AppText } from '../texts/AppText';
import { BoldText } from '../texts/BoldText';
import { avatarAddress } from './avatarAddress';
import { useUser } from './useUser';

const BLUE = '#4657b8';
const GREY = '#E1E1E1';

/** What a council member's profile tells, by its keys there. */
const FIELDS = {
  TenThuongGoi: 'Tên thường gọi',
  NgaySinh: 'Ngày sinh',
  GioiTinh: 'Giới tính',
  DanToc: 'Dân tộc',
  TonGiao: 'Tôn giáo',
  QueQuan: 'Quê quán',
  TrinhDoChinhTri: 'Trình độ chính trị',
  TrinhDoChuyenMon: 'Trình độ chuyên môn',
  NgheNghiep: 'Nghề nghiệp',
  NoiLamViec: 'Nơi làm việc',
  NgayVaoDang: 'Ngày vào đảng',
  NoiUngCu: 'Nơi ứng cử',
  DaiBieuChuyenTrach: 'Đại biểu chuyên trách',
  DaiBieuHDND: 'Đại biểu HDND',
};
const SEXES: Record<string, string | undefined> = { 0: 'Nữ', 1: 'Nam' };

interface Props {
  userId: Id;
  onClose: () => void;
}

/** A member of the council: how to reach them, and who they are. */
export const MemberProfileModal = (props: Props) => (
  <ModalWrapper isVisible mode="center" label="Hồ sơ" onBackdropPress={props.onClose} onBackButtonPress={props.onClose}>
    <Profile {...props} />
  </ModalWrapper>
);

function Profile({ userId, onClose }: Props) {
  const navigation = useNavigation<AppNavigation>();
  const { width, height } = useWindowDimensions();
  const user = useUser(userId);
  const data = user?.get('data');
  const [name, ...domain] = (data?.get('account') ?? '').split('.');
  const profile = useSelector((state: RootState) => (domain.length > 0 ? getUserKeltOni(state, name!) : undefined))?.get('data') as
    | PersistentMap
    | undefined;
  if (!user || !data) return null;

  const isWide = width > height;
  const [picture, ring, border] = isWide ? [40, 55, 2] : [80, 95, 4];
  const write = () => {
    navigation.navigate('Conversation', { threadId: `cid.${userId}` });
    onClose();
  };
  const openPage = () => {
    navigation.navigate('BlogApp', { blogId: userId });
    onClose();
  };
  return (
    <View style={[styles.panel, { width: width - 60, height: height - 60 }]}>
      <Pressable accessibilityRole="button" onPress={onClose} style={styles.close}>
        <BoldText text="Đóng" style={styles.closeText} />
      </Pressable>
      <View style={[styles.head, { paddingTop: isWide ? 15 : 30 }]}>
        <View style={[styles.ring, { width: ring, height: ring, borderRadius: ring / 2, borderWidth: border }]}>
          <Image source={avatarAddress(user, undefined) ?? null} accessibilityLabel="" style={[styles.picture, { width: picture, height: picture, borderRadius: picture / 2 }]} />
        </View>
        <BoldText accessibilityRole="header" text={data.get('fullName')} style={[styles.name, { fontSize: isWide ? 15 : 23 }]} />
      </View>
      <View style={[styles.actions, { marginTop: isWide ? 15 : 30 }]}>
        <Action icon="call" label="Gọi điện" />
        <Action icon="chatbubble-ellipses" label="Nhắn tin" color={BLUE} onPress={write} />
        <Action icon="videocam" label="Video" />
        <Action icon="mail" label="Email" />
        <Action icon="person" label="Trang cá nhân" onPress={openPage} />
      </View>
      <ScrollView tabIndex={0} showsVerticalScrollIndicator={false} style={styles.rows}>
        {Object.entries(FIELDS).map(([key, label]) => {
          const stored = profile?.get(key, '');
          const value = key === 'GioiTinh' ? (memberOf(SEXES, stored) ?? 'Không rõ') : String(stored ?? '');
          return (
            <View key={key} style={styles.row}>
              <AppText text={label} style={[styles.label, { fontSize: isWide ? 16 : 11 }]} />
              {profile && <AppText numberOfLines={1} text={value} style={[styles.value, { fontSize: isWide ? 16 : 12 }]} />}
            </View>
          );
        })}
      </ScrollView>
    </View>
  );
}

interface ActionProps {
  icon: ComponentProps<typeof Ionicons>['name'];
  label: string;
  color?: string;
  /** What has none can't be done yet. */
  onPress?: () => void;
}

const Action = ({ icon, label, color = GREY, onPress }: ActionProps) => (
  <Pressable accessibilityRole="button" disabled={!onPress} onPress={onPress} style={({ pressed }) => [styles.action, pressed && { opacity: 0.6 }]}>
    <View style={[styles.disc, { backgroundColor: color }]}><Ionicons name={icon} size={17} color="#fff" aria-hidden /></View>
    <AppText text={label} style={[styles.actionText, { color }]} />
  </Pressable>
);

const LINE = { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#dadce0' };
const styles = StyleSheet.create({
  panel: { maxHeight: '100%', borderRadius: 20, backgroundColor: '#fff', overflow: 'hidden' },
  close: { position: 'absolute', top: 4, right: 8, zIndex: 1, minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  closeText: { fontSize: 16, color: tolm_black },
  head: { alignItems: 'center', gap: 10, paddingHorizontal: 20 },
  ring: { alignItems: 'center', justifyContent: 'center', borderColor: '#3f51b5' },
  picture: { backgroundColor: '#8a99cf' },
  name: { textAlign: 'center', color: tolm_black },
  actions: { flexDirection: 'row', justifyContent: 'space-evenly', paddingHorizontal: 5, paddingBottom: 15, ...LINE },
  action: { flex: 1, alignItems: 'center', gap: 4, minHeight: 44 },
  disc: { width: 35, height: 35, alignItems: 'center', justifyContent: 'center', borderRadius: 17.5 },
  actionText: { fontSize: 11, textAlign: 'center' },
  rows: { flex: 1, marginHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 40, ...LINE },
  label: { width: '30%', color: tolm_black },
  value: { flex: 1, color: BLUE },
});
