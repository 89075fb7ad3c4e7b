import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { radioKeys } from '../../../base/components/buttons/radioKeys';
import { MediumText } from '../../../base/components/texts/AppText';
import { useInSight } from '../../../base/components/useInSight';
import { foldVietnamese } from '../../../base/foldVietnamese';
import { placeAction } from '../../../citizen/actions';
import { positionRationale } from '../../../citizen/ownPosition';
import { showAlert } from '../../../platform/layers/alert';
import { currentPosition } from '../../../platform/maps/position';
import { requestPermission } from '../../../platform/permissions';
import { ScreenStart } from '../../../platform/screenStart';
import { weatherProvinces, type WeatherProvinceRecord } from '../../weatherProvinces';

interface Props {
  /** Name of the province whose weather is shown. */
  current: string;
  onChoose: (province: WeatherProvinceRecord) => void;
}

const isNamed = (name: string) => (province: WeatherProvinceRecord) => foldVietnamese(province.name) === foldVietnamese(name);

export function WeatherProvincePicker({ current, onChoose }: Props) {
  const dispatch = useDispatch();
  const [isLooking, setLooking] = useState(false);
  /** The newest choice: a position that is found after it is no longer wanted. */
  const latest = useRef({});
  useEffect(() => () => void (latest.current = {}), []);

  const choose = (province: WeatherProvinceRecord) => {
    latest.current = {};
    setLooking(false);
    onChoose(province);
  };
  const chooseHere = async () => {
    if (isLooking) return;
    const asked = (latest.current = {});
    const finish = (here?: WeatherProvinceRecord) => {
      if (latest.current !== asked) return;
      setLooking(false);
      if (here) onChoose(here);
      else showAlert('Không thể lấy vị trí hiện tại của bạn');
    };
    setLooking(true);
    if (!(await requestPermission('position', positionRationale).catch(() => false))) return setLooking(false);
    try {
      const position = await currentPosition({ isExact: false, timeout: 50_000 });
      if (!position) return finish();
      dispatch(placeAction.find(position, ({ address }) => {
        // Addresses end in the province and the country. Without one, the coordinates stand there.
        const name = /\p{L}/u.test(address) && address.split(',').at(-2)?.trim();
        if (!name) return finish();
        // One name has one weather, wherever in the province somebody is.
        finish(weatherProvinces.find(isNamed(name)) ?? { name, coord: { lat: position.latitude, lon: position.longitude } });
      }));
    } catch {
      finish();
    }
  };

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <ScreenStart hasSlidIn={useInSight()} name="Chọn nơi xem thời tiết" />
      <Pressable accessibilityRole="button" onPress={() => void chooseHere()} style={({ pressed }) => [styles.button, styles.here, pressed && styles.pressed]}>
        {isLooking ? <ActivityIndicator color="#fff" /> : <Ionicons name="location" size={22} color="#fff" aria-hidden />}
        <MediumText text="Vị trí hiện tại" style={styles.name} />
      </Pressable>
      <View ref={provinceKeys} accessibilityRole="radiogroup" accessibilityLabel="Tỉnh thành" style={styles.provinces}>
        {weatherProvinces.map((province) => {
          const isCurrent = isNamed(current)(province);
          return (
            <Pressable
              key={province.name}
              accessibilityRole="radio"
              aria-checked={isCurrent}
              onPress={() => choose(province)}
              style={({ pressed }) => [styles.button, styles.province, isCurrent && styles.current, pressed && styles.pressed]}
            >
              <MediumText text={province.name} style={styles.name} />
            </Pressable>
          );
        })}
      </View>
    </ScrollView>
  );
}

const provinceKeys = radioKeys(2);

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 640, alignSelf: 'center', padding: 15, gap: 12 },
  button: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, borderRadius: 24, backgroundColor: 'rgba(255,255,255,0.1)' },
  here: { backgroundColor: 'rgba(255,255,255,0.25)' },
  provinces: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  province: { width: '48%', paddingHorizontal: 8 },
  current: { backgroundColor: 'rgba(255,255,255,0.5)' },
  pressed: { opacity: 0.6 },
  name: { color: '#fff', fontSize: 16, textAlign: 'center' },
});
