import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AppText, TextButton } from '../../../base/components';
import type { Id, RootState } from '../../../base/types';
import { fontSizes, useTheme } from '../../../contants/styles';
import { ENTRY } from '../../../feed/permissions';
import { hasPermissionUiAction } from '../../../organisation/actions';
import { hasPermissionsSelectors } from '../../../organisation/selectors';
import { getCompanyId, getMeId } from '../../../session/selectors';
import { listKinds, type ListKind } from './kinds';

interface Props {
  groupId: Id;
  type: ListKind;
  hasGuide: boolean;
  onSend: () => void;
}

/** Says what a list is for, and leads to where one writes for it. */
export function FeedbackListHeader({ groupId, type, hasGuide, onSend }: Props) {
  const { titleColor, colorTextInfo, backGroundTransparent, borderBottomColorEntry, borderBottomWidthEntry } = useTheme();
  const [isGuideShown, setGuideShown] = useState(hasGuide);
  const { guide, invitation, button } = listKinds[type];
  const mayPost = useMayPost(groupId);
  const isReports = type === 'feedback';
  if (!isReports && !isGuideShown && !mayPost) return null;
  return (
    <View
      style={[
        { backgroundColor: backGroundTransparent, borderBottomColor: borderBottomColorEntry, borderBottomWidth: borderBottomWidthEntry },
        styles.header,
      ]}
    >
      {isGuideShown && (
        <Pressable accessibilityRole="button" accessibilityHint="Đóng hướng dẫn" onPress={() => setGuideShown(false)} style={styles.guide}>
          <AppText text={guide} style={styles.guideText} />
          <Ionicons name="close" size={20} color="#000" aria-hidden />
        </Pressable>
      )}
      {isReports && (
        <>
          <AppText
            text="Các ý kiến đóng góp về các vấn đề trong xã hội sẽ được các cơ quan chức năng tiếp nhận và trả lời trong thời gian sớm nhất"
            style={[styles.text, { color: titleColor }]}
          />
          <TextButton text={button} fill="#0271C0" onPress={onSend} style={styles.wide} />
        </>
      )}
      {!isReports && mayPost && (
        <>
          <AppText text={invitation} style={[styles.text, { color: colorTextInfo }]} />
          <TextButton text={button} fill="#0f67b8" onPress={onSend} style={styles.pill} />
        </>
      )}
    </View>
  );
}

/** Whether the user may write there; the server is asked each time, as rights come and go. */
function useMayPost(groupId: Id): boolean {
  const dispatch = useDispatch();
  const meId = useSelector(getMeId);
  const companyId = useSelector(getCompanyId);
  useEffect(() => {
    if (meId && companyId) dispatch(hasPermissionUiAction.getGroupsPermission(meId, companyId, groupId, 'full'));
  }, [dispatch, meId, companyId, groupId]);
  return useSelector((state: RootState) => {
    const held = hasPermissionsSelectors.getItemField(state, `${meId}_${companyId}`, groupId, 'permissions') as Iterable<string> | undefined;
    return [...(held ?? [])].includes(ENTRY.ADD);
  });
}

const styles = StyleSheet.create({
  header: { gap: 12, paddingVertical: 14, paddingHorizontal: 25 },
  guide: { flexDirection: 'row', gap: 8, padding: 12, borderRadius: 12, backgroundColor: 'rgb(227,237,105)' },
  guideText: { flex: 1, fontSize: fontSizes.small, lineHeight: 20, color: '#000' },
  text: { fontSize: fontSizes.small, lineHeight: 20, textAlign: 'center' },
  wide: { height: 45, borderRadius: 8 },
  pill: { alignSelf: 'center' },
});
