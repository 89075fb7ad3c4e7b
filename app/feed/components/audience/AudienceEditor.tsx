import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText, ImageButton, MediumText } from '../../../base/components';
import { BottomSheet } from '../../../base/components/BottomSheet';
import type { Id, RootState } from '../../../base/types';
import { fontSizes, tolm_black } from '../../../contants/styles';
import { getColorTheme } from '../../../session/selectors';
import type { AppNavigation } from '../../../shell/navigation/types';
import { AudienceType, AudienceViewType } from '../../audienceTypes';
import { entrySelector } from '../../selectors';
import { Touchable } from '../Touchable';
import { AudienceGlyph } from './AudienceGlyph';
import { audienceOf, audiences } from './audiences';
import { RadioMark } from './RadioMark';
import { useAudienceChange } from './useAudienceChange';

interface Props {
  /** One of `AudienceViewType`. */
  audienceTypeView: number;
  entryId?: { value: Id };
  parentId?: Id;
  /** Shown as a sheet alone, whose owner opens and closes it; otherwise as a row that opens the sheet. */
  isModal?: boolean;
  isVisible?: boolean;
  hideModal?: () => void;
  disabled?: boolean;
  onChange?: (audience: unknown) => void;
}

const GRAY = '#8a8d91';

/** Chooses who may see an entry. */
export function AudienceEditor(props: Props) {
  const { audienceTypeView, entryId: { value: entryId } = { value: '' }, parentId, isModal = false, isVisible = false, hideModal, disabled = false, onChange } = props;
  const navigation = useNavigation<AppNavigation>();
  const color = useSelector(getColorTheme);
  const held = useSelector((state: RootState) =>
    audienceTypeView === AudienceViewType.ENTRY ? entrySelector.getSettings(state, entryId).get('id') : undefined);
  const [isOpen, setOpen] = useState(false);
  const [choice, setChoice] = useState<string>();
  const change = useAudienceChange(entryId);
  // As a sheet it shows what holds; a row by itself shows what was chosen on it.
  const chosen = audienceOf(isModal ? held : (choice ?? held));
  const close = () => (isModal ? hideModal?.() : setOpen(false));

  const choose = ({ id, isOfPeople }: (typeof audiences)[number]) => {
    setChoice(id);
    close();
    if (isOfPeople) {
      navigation.navigate('CustomAudience', { viewType: audienceTypeView, valueKey: id, parentId, entryId, onChange });
    } else if (isModal) change(id);
  };

  return (
    <>
      {!isModal && (
        <Touchable disabled={disabled} onPress={() => setOpen(true)} style={styles.row}>
          <AudienceLabel audience={chosen} color={GRAY} />
        </Touchable>
      )}
      {(isModal ? isVisible : isOpen) && (
        <BottomSheet label="Chỉnh sửa quyền xem bài viết" onClose={close}>
          <View style={styles.header}>
            <MediumText accessibilityRole="header" text="Chỉnh sửa quyền xem bài viết" style={styles.heading} />
            <ImageButton icon="close-circle-outline" label="Đóng" color={GRAY} onPress={close} />
          </View>
          {audiences.map((audience) => {
            const isChosen = audience === chosen;
            const isPublic = isChosen && audience.id === AudienceType.AUDIENCE_PUBLIC;
            return (
              <Touchable
                key={audience.id}
                accessibilityRole="radio"
                aria-checked={isChosen}
                accessibilityLabel={audience.title}
                onPress={() => choose(audience)}
                style={styles.row}
              >
                <AudienceLabel audience={audience} color={isPublic ? color : GRAY} titleColor={isPublic ? color : undefined} />
                <RadioMark isChosen={isChosen} color={isChosen ? color : GRAY} />
              </Touchable>
            );
          })}
        </BottomSheet>
      )}
    </>
  );
}

interface LabelProps {
  audience: (typeof audiences)[number];
  color: string;
  titleColor?: string | undefined;
}

const AudienceLabel = ({ audience: { icon, title, detail }, color, titleColor = tolm_black }: LabelProps) => (
  <>
    <AudienceGlyph name={icon} size={24} color={color} />
    <View style={styles.texts}>
      <AppText text={title} style={[styles.title, { color: titleColor }]} />
      {detail && <AppText text={detail} style={styles.detail} />}
    </View>
  </>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingLeft: 20, paddingRight: 8 },
  heading: { flex: 1, color: tolm_black, fontSize: 17 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 56, paddingVertical: 8, paddingHorizontal: 20 },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: fontSizes.large },
  detail: { color: '#65676b', fontSize: fontSizes.small },
});
