import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ImageButton } from '../../../base/components/buttons/ImageButton';
import { MediumText } from '../../../base/components/texts/AppText';
import type { RootState } from '../../../base/types';
import { getMeId } from '../../../session/selectors';
import { ntfcTypeId } from '../../actions/lists';
import { getNewCount } from '../../selectors';

/** Leads to the notifications, and tells how many are new. */
export function NotificationBell({ onPress }: { onPress: () => void }) {
  const count = useSelector((state: RootState) => getNewCount(state, getMeId(state), ntfcTypeId));
  return (
    <ImageButton icon="notifications" label={count > 0 ? `Thông báo, ${count} mới` : 'Thông báo'} size={26} onPress={onPress}>
      {count > 0 && (
        <View style={styles.badge}>
          <MediumText text={count > 99 ? '99+' : String(count)} allowFontScaling={false} style={styles.count} />
        </View>
      )}
    </ImageButton>
  );
}

const styles = StyleSheet.create({
  badge: { position: 'absolute', top: 4, left: 22, minWidth: 18, height: 18, paddingHorizontal: 4, justifyContent: 'center', borderRadius: 9, backgroundColor: '#fff' },
  count: { color: '#9c2436', fontSize: 11, textAlign: 'center' },
});
