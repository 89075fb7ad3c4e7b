import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { LoadingTextPlaceholder, MediumText } from '../../base/components';
import type { Id, RootState } from '../../base/types';
import { fontSizes, useTheme } from '../../contants/styles';
import { groupSelectors } from '../../organisation/selectors';
import { updateGroupIdSelected } from '../../session/actions';
import type { AppNavigation } from '../../shell/navigation/types';

/** Names the group that an entry stands in, and leads there. */
export function GroupNameLink({ groupId }: { groupId: Id }) {
  const dispatch = useDispatch();
  const navigation = useNavigation<AppNavigation>();
  const { titleColor } = useTheme();
  const name = useSelector((state: RootState) => groupSelectors.getGroupName(state, groupId));
  if (!name) return <LoadingTextPlaceholder width={100} />;
  const open = () => {
    dispatch(updateGroupIdSelected(groupId));
    navigation.navigate('DetailGroupScreen', { groupId });
  };
  return (
    <Pressable accessibilityRole="link" hitSlop={12} onPress={open} style={styles.link}>
      <MediumText numberOfLines={1} text={name} style={[styles.name, { color: titleColor }]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { flexShrink: 1 },
  name: { fontSize: fontSizes.large },
});
