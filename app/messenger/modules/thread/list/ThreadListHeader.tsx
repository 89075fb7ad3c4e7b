import Ionicons from '@expo/vector-icons/Ionicons';
import { Animated, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { BoldText } from '../../../../base/components';
import type { RootState } from '../../../../base/types';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { COMPANY_CONFIG_KEYS, companyConfigSelectors } from '../../../../organisation/selectors';
import { getColorTheme, getTheme } from '../../../../shell/selectors';
import { ImageButton } from './ImageButton';
import type { ThreadListNavigation } from './routes';

export const HEADER_ROW = 44;

interface Props {
  navigation: ThreadListNavigation;
  statusBarHeight: number;
  /** How far the header is pushed out of sight. */
  hidden: Animated.AnimatedNode;
}

const getTitle = (state: RootState) => {
  const title = companyConfigSelectors.getConfigs(state, [COMPANY_CONFIG_KEYS.textTabHeader, 'Messenger']);
  return typeof title === 'string' && title ? title : 'Tin nhắn';
};

export function ThreadListHeader({ navigation, statusBarHeight, hidden }: Props) {
  const theme = useTheme();
  const title = useSelector(getTitle);
  const colorTheme = useSelector(getColorTheme);
  const color = useSelector(getTheme) === 'light' ? colorTheme : '#fff';
  return (
    <Animated.View
      style={[
        styles.bar,
        { height: HEADER_ROW + statusBarHeight, paddingTop: statusBarHeight, backgroundColor: theme.headerConversation },
        { transform: [{ translateY: Animated.multiply(hidden as Animated.Value, -1) }] },
      ]}
    >
      <ImageButton accessibilityLabel="Tạo nhóm" onPress={() => navigation.navigate('CreateGroupScreen')} style={styles.button}>
        <Ionicons name="people-outline" size={24} color={color} />
      </ImageButton>
      <BoldText
        accessibilityRole="header"
        numberOfLines={1}
        text={title.charAt(0).toUpperCase() + title.slice(1)}
        style={[styles.title, { color }]}
      />
      <ImageButton
        accessibilityLabel="Tìm kiếm"
        onPress={() => navigation.navigate('ThreadSearch', { typeComponent: 'ThreadSearch' })}
        style={styles.button}
      >
        <Ionicons name="search" size={22} color={color} />
      </ImageButton>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontSize: fontSizes.huge, textAlign: 'center' },
});
