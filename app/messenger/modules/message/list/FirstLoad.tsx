import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { tolm_blue } from '../../../../contants/styles';

/** Most conversations are there before anyone could read a sign of loading. */
const NOTICEABLE = 400;

export function FirstLoad() {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), NOTICEABLE);
    return () => clearTimeout(timer);
  }, []);
  return <View style={styles.place}>{isLate && <ActivityIndicator size="large" color={tolm_blue} />}</View>;
}

const styles = StyleSheet.create({ place: { flex: 1, justifyContent: 'center' } });
