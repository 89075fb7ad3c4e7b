import { StyleSheet, View } from 'react-native';
import { AppText, ModalWrapper } from '../../../../base/components';
import { BarRoom } from '../../../../base/components/barRoom';
import { fontSizes, tolm_black } from '../../../../contants/styles';
import { ThreadColorCell } from './ThreadColorCell';
import { threadColors } from './threadColors';

export interface ThreadColorPickerProps {
  text: string;
  /** Whether the picker is shown. */
  statusColor: boolean;
  colorSelected: string;
  chooseColor: (color: string) => void;
  onHideSelectColor: () => void;
}

export function ThreadColorPicker({ text, statusColor, colorSelected, chooseColor, onHideSelectColor }: ThreadColorPickerProps) {
  const choose = (color: string) => {
    chooseColor(color);
    onHideSelectColor();
  };
  return (
    <ModalWrapper isVisible={statusColor} label={text} onBackdropPress={onHideSelectColor} onBackButtonPress={onHideSelectColor}>
      <View style={styles.card}>
        <AppText accessibilityRole="header" text={text} style={styles.title} />
        <View accessibilityRole="radiogroup" accessibilityLabel={text} style={styles.colors}>
          {threadColors.map(({ color, name }) => (
            <ThreadColorCell key={color} color={color} name={name} check={color === colorSelected} chooseColor={choose} />
          ))}
        </View>
        <BarRoom />
      </View>
    </ModalWrapper>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%', maxWidth: 480, alignSelf: 'center', paddingTop: 20, paddingBottom: 24, borderTopLeftRadius: 20, borderTopRightRadius: 20,
    backgroundColor: '#fff',
  },
  title: { marginBottom: 12, fontSize: fontSizes.large, color: tolm_black, textAlign: 'center' },
  colors: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 8 },
});
