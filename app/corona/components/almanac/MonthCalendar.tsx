import Ionicons from '@expo/vector-icons/Ionicons';
import { memo, useMemo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, MediumText } from '../../../base/components';
import { radioKeys } from '../../../base/components/buttons/radioKeys';
import { TabPages } from '../../../base/components/screens/TabPages';
import { useTheme } from '../../../contants/styles';
import type { SolarDate } from '../../lunarDate';
import { useToday } from '../useToday';
import { CELL_HEIGHT, LunarDayCell } from './LunarDayCell';

/** How far one can turn the pages either way, in months. */
const REACH = 60;
/** Enough for every month, so that its place never changes. */
const WEEKS = 6;
const dayKeys = radioKeys(7);
const dayNamesShort = ['Hai', 'Ba', 'Tư', 'Năm', 'Sáu', 'Bảy', 'C.N'];

interface Props {
  selected: SolarDate;
  onSelect: (date: SolarDate) => void;
}

/** The months side by side, to be swiped or turned by the arrows. */
export function MonthCalendar({ selected, onSelect }: Props) {
  const { backGroundTab, colorTextInfo } = useTheme();
  const [first] = useState(() => selected.year * 12 + selected.month - 1 - REACH);
  const [page, setPage] = useState(REACH);
  const monthAt = (index: number) => ({ year: Math.floor((first + index) / 12), month: ((first + index) % 12) + 1 });
  const { year, month } = monthAt(page);
  return (
    <>
      <View style={styles.bar}>
        <CalendarArrow direction="back" label="Tháng trước" disabled={page === 0} onPress={() => setPage(page - 1)} />
        <MediumText accessibilityRole="header" accessibilityLiveRegion="polite" text={`Tháng ${month} - ${year}`} style={styles.title} />
        <CalendarArrow direction="forward" label="Tháng sau" disabled={page === 2 * REACH} onPress={() => setPage(page + 1)} />
      </View>
      <View style={[styles.card, { backgroundColor: backGroundTab }]}>
        <View style={styles.week}>
          {dayNamesShort.map((name) => (
            <AppText key={name} text={name} maxFontSizeMultiplier={1.3} style={[styles.weekday, { color: colorTextInfo }]} />
          ))}
        </View>
        <View style={styles.pages}>
          <TabPages
            count={2 * REACH + 1}
            index={page}
            onChange={setPage}
            buildsAhead
            renderPage={(index) => <Month {...monthAt(index)} selected={selected} onSelect={onSelect} />}
          />
        </View>
      </View>
    </>
  );
}

const isSame = (one: SolarDate, other: SolarDate) => one.day === other.day && one.month === other.month && one.year === other.year;

const Month = memo(function Month({ year, month, selected, onSelect }: Props & { year: number; month: number }) {
  const today = useToday();
  const days = useMemo(() => {
    const afterMonday = (new Date(year, month - 1, 1).getDay() + 6) % 7;
    return Array.from({ length: 7 * WEEKS }, (_, place): SolarDate => {
      const day = new Date(year, month - 1, 1 + place - afterMonday);
      return { year: day.getFullYear(), month: day.getMonth() + 1, day: day.getDate() };
    });
  }, [year, month]);
  const stateOf = (date: SolarDate) => {
    if (isSame(date, selected)) return 'selected';
    if (date.month !== month) return 'disabled';
    return isSame(date, today) ? 'today' : undefined;
  };
  return (
    <View ref={dayKeys} accessibilityRole="radiogroup" accessibilityLabel="Ngày" style={styles.month}>
      {days.map((date, place) => <LunarDayCell key={place} date={date} state={stateOf(date)} onPress={onSelect} />)}
    </View>
  );
});

interface ArrowProps {
  direction: 'back' | 'forward';
  label: string;
  disabled: boolean;
  onPress: () => void;
}

const CalendarArrow = ({ direction, label, disabled, onPress }: ArrowProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.arrow, (pressed || disabled) && styles.faint]}
  >
    <Ionicons name={`chevron-${direction}`} size={24} color="#fff" />
  </Pressable>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, fontSize: 18, textAlign: 'center', color: '#fff' },
  arrow: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  faint: { opacity: 0.5 },
  card: { paddingVertical: 8, borderRadius: 16, overflow: 'hidden' },
  week: { flexDirection: 'row' },
  weekday: { flex: 1, paddingVertical: 6, fontSize: 13, textAlign: 'center' },
  pages: { height: WEEKS * CELL_HEIGHT },
  month: { flexDirection: 'row', flexWrap: 'wrap' },
});
