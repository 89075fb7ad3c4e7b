import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AppText, ImageButton } from '../../../../base/components';
import type { Id, RootState } from '../../../../base/types';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { showAlert } from '../../../../platform/layers/alert';
import { getColorTheme } from '../../../../session/selectors';
import { uiApp2Actions } from '../../../actions';
import { getItemIdsTag, getItemTag } from '../../../selectors';

const sayNotYetThere = () => showAlert('Chức năng đang phát triển');

/** Switches between all threads and those of groups. */
export function ThreadTagBar() {
  const theme = useTheme();
  const tabIds = useSelector(getItemIdsTag);
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.bar}>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {[...tabIds].map((tabId) => <ThreadTagButton key={tabId} tabId={tabId} />)}
      </View>
      <ImageButton icon="add" label="Thêm nhãn" color={theme.colorTextBtn} size={22} onPress={sayNotYetThere} />
    </ScrollView>
  );
}

function ThreadTagButton({ tabId }: { tabId: Id }) {
  const theme = useTheme();
  const dispatch = useDispatch();
  const colorTheme = useSelector(getColorTheme);
  const tab = useSelector((state: RootState) => getItemTag(state, tabId));
  if (!tab) return null;
  const [type, isActive] = [tab.get('type'), tab.get('activeTag')];
  const choose = () => {
    dispatch(uiApp2Actions.ui.updateSearchKey(type));
    dispatch(uiApp2Actions.ui.updateTagSelected(tabId));
    if (type === 'department') sayNotYetThere();
  };
  return (
    <Pressable accessibilityRole="tab" aria-selected={isActive} onPress={choose} style={styles.touch}>
      <View style={[styles.tab, { backgroundColor: isActive ? colorTheme : theme.backGroundBtnTag }]}>
        <AppText text={tab.get('name')} style={[styles.name, { color: isActive ? '#fff' : theme.colorFonText }]} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: { height: 50, alignItems: 'center', paddingHorizontal: 20 },
  tabs: { flexDirection: 'row', gap: 8 },
  touch: { height: 44, justifyContent: 'center' },
  tab: { height: 32, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 16 },
  name: { fontSize: fontSizes.small },
});
