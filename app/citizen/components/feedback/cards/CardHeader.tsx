import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, MediumText } from '../../../../base/components';
import type { Id } from '../../../../base/types';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { CardIcon } from '../../../../feed/components/CardIcon';
import { EntryTime } from '../../../../feed/components/EntryTime';

interface Props {
  /** What kind of card it is. */
  icon?: ComponentProps<typeof CardIcon>['name'];
  title: string;
  color?: string;
  /** Stands before the time. */
  note: string;
  entryId?: Id;
  time?: number;
}

/** Heads a card of the citizens' lists. */
export function CardHeader({ icon, title, color, note, entryId, time = 0 }: Props) {
  const { titleColor, colorTimeEntry } = useTheme();
  return (
    <View style={styles.header}>
      {icon && <CardIcon name={icon} />}
      <View style={styles.texts}>
        {title !== '' && <MediumText numberOfLines={2} text={title} style={[styles.title, { color: color ?? titleColor }]} />}
        <AppText style={[styles.note, { color: colorTimeEntry }]}>{note}<EntryTime entryId={entryId} value={time} /></AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 17, lineHeight: 22 },
  note: { fontSize: fontSizes.time },
});
