import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { TextButton } from '../../../base/components/buttons/TextButton';
import { ModalWrapper } from '../../../base/components/layers/ModalWrapper';
import { BarRoom } from '../../../base/components/screens/barRoom';
import { AppText } from '../../../base/components/texts/AppText';
import { BoldText } from '../../../base/components/texts/BoldText';
import { fontSizes, tolm_blue } from '../../../contants/styles';

/** By place in the list; those further down have none. */
const usual = ['#FF001A', '#0f67b8', '#FFC900', '#45ED5C'];
const CLOSE = '#c62828';

interface Props {
  types: string[];
  /** Of their dots. */
  colors?: string[];
  title?: string;
  color?: string;
  unwanted: ReadonlySet<string>;
  onChange: (unwanted: ReadonlySet<string>) => void;
  /** Leaves the map as it is. */
  onClose: () => void;
  onApply: () => void;
}

/** Which kinds of points the map is to show. */
export function PointTypeFilter({
  types, colors = usual, title = 'BỘ LỌC', color = tolm_blue, unwanted, onChange, onClose, onApply,
}: Props) {
  const turn = (type: string) => {
    const next = new Set(unwanted);
    if (!next.delete(type)) next.add(type);
    onChange(next);
  };
  return (
    <ModalWrapper isVisible label="Bộ lọc" onBackdropPress={onClose} onBackButtonPress={onClose}>
      <View style={styles.sheet}>
        <View style={styles.head}>
          <Pressable accessibilityRole="button" onPress={onClose} style={styles.side}><BoldText text="Đóng" style={[styles.action, { color: CLOSE }]} /></Pressable>
          <BoldText accessibilityRole="header" text={title} style={[styles.title, { color }]} />
          <Pressable accessibilityRole="button" onPress={() => onChange(new Set())} style={[styles.side, styles.end]}>
            <BoldText text="Chọn tất cả" style={styles.action} />
          </Pressable>
        </View>
        <ScrollView>
          {types.map((type, place) => {
            const isWanted = !unwanted.has(type);
            return (
              <Pressable
                key={type}
                accessibilityRole="checkbox"
                aria-checked={isWanted}
                onPress={() => turn(type)}
                style={({ pressed }) => [styles.type, pressed && styles.pressed]}
              >
                <View style={[styles.dot, { backgroundColor: colors[place] }]} />
                <AppText text={type} style={styles.name} />
                <Ionicons name={isWanted ? 'checkbox' : 'square-outline'} size={24} color={isWanted ? color : '#757575'} aria-hidden />
              </Pressable>
            );
          })}
        </ScrollView>
        <TextButton text="Hiển thị kết quả" fill={color} onPress={onApply} style={styles.apply} />
        <BarRoom />
      </View>
    </ModalWrapper>
  );
}

const styles = StyleSheet.create({
  sheet: {
    width: '100%', maxWidth: 640, height: '50%', minHeight: 340, maxHeight: '100%', alignSelf: 'center',
    paddingHorizontal: 16, paddingBottom: 12, borderTopLeftRadius: 15, borderTopRightRadius: 15, backgroundColor: '#fff',
  },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 56 },
  side: { flex: 1, minHeight: 44, justifyContent: 'center' },
  end: { alignItems: 'flex-end' },
  action: { fontSize: fontSizes.small, color: '#000' },
  title: { fontSize: fontSizes.huge },
  type: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  pressed: { opacity: 0.6 },
  dot: { width: 20, height: 20, borderRadius: 10 },
  name: { flex: 1, fontSize: fontSizes.small, color: '#000' },
  apply: { minHeight: 50, marginTop: 8, borderRadius: 12 },
});
