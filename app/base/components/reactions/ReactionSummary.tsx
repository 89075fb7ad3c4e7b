import { useState } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { fontSizes, useTheme } from '../../../contants/styles';
import { reactionAllSelector, reactionTypesSelector } from '../../../feed/selectors';
import { getMeId } from '../../../session/selectors';
import type { Id, RootState } from '../../types';
import { UserAccountName } from '../people/UserAccountName';
import { useIsNarrow } from '../screens/useIsNarrow';
import { AppText } from '../texts/AppText';
import { ReactionListModal } from './ReactionListModal';
import { ReactionTypeIcon } from './ReactionTypeIcon';
import { summarise } from './summarise';

interface Props {
  parentId: Id;
  /** Above comments, who could be the first is invited. */
  typeComponent?: 'isComment';
  style?: StyleProp<ViewStyle>;
}

/** Who has reacted, in one line that leads to their list. */
export function ReactionSummary({ parentId, typeComponent, style }: Props) {
  const { titleColor } = useTheme();
  const codes = useSelector((state: RootState) => reactionTypesSelector.getItemIds(state, parentId));
  const total = useSelector((state: RootState) => reactionAllSelector.getTotal(state, parentId)) ?? 0;
  const [isOpen, setOpen] = useState(false);
  if (total <= 0) {
    return typeComponent ? <AppText text="Hãy là người đầu tiên thích nội dung" style={[styles.text, styles.shrinking, { color: titleColor }]} /> : null;
  }
  return (
    <>
      <Pressable accessibilityRole="button" onPress={() => setOpen(true)} style={[styles.row, style]}>
        <View style={styles.icons}>{codes.toArray().slice(0, 3).map((code) => <ReactionTypeIcon key={code} type={code} />)}</View>
        <ReactionSummaryText parentId={parentId} total={total} />
      </Pressable>
      {isOpen && <ReactionListModal parentId={parentId} onHideModal={() => setOpen(false)} />}
    </>
  );
}

function ReactionSummaryText({ parentId, total }: { parentId: Id; total: number }) {
  const { colorTextConfig } = useTheme();
  const isNarrow = useIsNarrow();
  const meId = useSelector(getMeId);
  const userIds = useSelector((state: RootState) => reactionAllSelector.getItemIds(state, parentId));
  const { isMine, otherId, rest } = summarise(userIds, meId, total);
  const style = [styles.text, { color: colorTextConfig }];
  // The words would lie under the buttons beside them.
  if (isNarrow) return <AppText text={String(total)} style={style} />;
  return (
    <>
      {isMine && <AppText text={otherId ? 'Bạn, ' : 'Bạn'} style={style} />}
      {otherId && <View style={styles.shrinking}><UserAccountName userId={otherId} numberOfLines={1} style={style} /></View>}
      {rest > 0 && <AppText text={` và ${rest} người khác`} style={style} />}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, minWidth: 44, minHeight: 44 },
  icons: { flexDirection: 'row', gap: 2, marginRight: 6 },
  shrinking: { flexShrink: 1 },
  // Only the name gives way.
  text: { flexShrink: 0, fontSize: fontSizes.small },
});
