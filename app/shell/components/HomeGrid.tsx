import Ionicons from '@expo/vector-icons/Ionicons';
import { CommonActions } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText } from '../../base/components/AppText';
import { BoldText } from '../../base/components/BoldText';
import { useTheme } from '../../contants/styles';
import { CHATBOT_THREAD_ID } from '../../messenger/ids';
import { getMeId } from '../../session/selectors';
import { appHomeId, groupIdGopY, groupIdGopYApp, groupIdKhanCap, groupIdThongBaoChinhQuyen } from '../../settings/editions';
import { appRoutes } from '../navigation/routes';
import type { AppNavigation, AppRouteName } from '../navigation/types';
import { HomeGroups } from './HomeGroups';

interface Tile {
  route: AppRouteName;
  icon: ComponentProps<typeof Ionicons>['name'];
  color: string;
  params?: object;
  /** Opens the user's own page. */
  isOwn?: boolean;
}

const sections: { title: string; tiles: Tile[] }[] = [
  {
    title: 'Phòng chống dịch',
    tiles: [
      { route: 'ThongKeScreen', icon: 'stats-chart', color: '#d84343' },
      { route: 'BanDoScreen', icon: 'map', color: '#c2560c', params: { tabrouter: '0' } },
      { route: 'NewsScreen', icon: 'newspaper', color: '#1565c0', params: { id: appHomeId } },
      { route: 'GuideNewScreen', icon: 'book', color: '#2e7d32', params: { id: appHomeId } },
      { route: 'KetNoiScreen', icon: 'medkit', color: '#00796b', params: { id: 'vn' } },
      { route: 'PointMapScreen', icon: 'location', color: '#ad1457', params: { groupId: groupIdKhanCap } },
    ],
  },
  {
    title: 'Chính quyền và người dân',
    tiles: [
      { route: 'FeedbackContainer', icon: 'megaphone', color: '#c2560c', params: { groupId: groupIdGopY, type: 'feedback' } },
      { route: 'PhanAnhNDScreen', icon: 'people', color: '#3f51b5', params: { groupId: groupIdGopY } },
      { route: 'NtfGovernmentScreen', icon: 'notifications', color: '#1565c0', params: { groupId: groupIdThongBaoChinhQuyen } },
      { route: 'Conversation', icon: 'chatbubbles', color: '#6a1b9a', params: { threadId: CHATBOT_THREAD_ID } },
      { route: 'CallUrgent', icon: 'call', color: '#d84343' },
      { route: 'CallFeedback', icon: 'headset', color: '#00796b' },
    ],
  },
  {
    title: 'Tiện ích',
    tiles: [
      { route: 'CalendarScreen', icon: 'calendar', color: '#3f51b5' },
      { route: 'ChuyenDoiAmDuong', icon: 'moon', color: '#6a1b9a' },
      { route: 'WeatherScreen', icon: 'partly-sunny', color: '#0277bd' },
      { route: 'Translate', icon: 'language', color: '#2e7d32' },
      { route: 'EntryListGopYApp', icon: 'create', color: '#00796b', params: { groupId: groupIdGopYApp } },
      { route: 'BlogApp', icon: 'person', color: '#ad1457', isOwn: true },
    ],
  },
];

const TILE = 90;
const titles = new Map(appRoutes.map(({ name, title }) => [name, title]));

export function HomeGrid({ navigationApp }: { navigationApp: AppNavigation }) {
  const theme = useTheme();
  const meId = useSelector(getMeId);
  const { width, fontScale } = useWindowDimensions();
  const columns = Math.min(6, Math.max(2, Math.floor((width - 40) / (TILE * fontScale))));
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <HomeGroups navigationApp={navigationApp} />
      {sections.map(({ title, tiles }) => (
        <View key={title} style={[styles.section, { backgroundColor: theme.backGroundTab }]}>
          <BoldText accessibilityRole="header" aria-level={2} style={[styles.heading, { color: theme.titleColor }]}>{title}</BoldText>
          <View style={styles.tiles}>
            {tiles.map(({ route, icon, color, params, isOwn }) => (
              <Pressable
                key={route}
                accessibilityRole="button"
                accessibilityLabel={titles.get(route)}
                onPress={() => navigationApp.dispatch(CommonActions.navigate(route, isOwn ? { blogId: meId } : params))}
                style={({ pressed }) => [styles.tile, { width: `${100 / columns}%` }, pressed && styles.pressed]}
              >
                <View style={[styles.icon, { backgroundColor: color }]}>
                  <Ionicons name={icon} size={26} color="#fff" />
                </View>
                <AppText text={titles.get(route)} style={[styles.label, { color: theme.textAppColor }]} />
              </Pressable>
            ))}
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: 760, alignSelf: 'center', padding: 12, gap: 12 },
  section: { borderRadius: 16, paddingVertical: 14, paddingHorizontal: 8 },
  heading: { marginHorizontal: 8, marginBottom: 8, fontSize: 16 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { alignItems: 'center', paddingVertical: 8, paddingHorizontal: 4, gap: 8 },
  pressed: { opacity: 0.6 },
  icon: { width: 52, height: 52, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 13, textAlign: 'center' },
});
