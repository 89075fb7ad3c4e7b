import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AppText } from '../../../base/components/texts/AppText';
import { fontSizes, tolm_blue } from '../../../contants/styles';
import { getListFollow } from '../../../session/actions';
import { getCompanyId, getMe, getMeId, getStatusApp } from '../../../session/selectors';
import { settings } from '../../../settings';

/** Waits until the freshly signed-in user's company is chosen. */
export function FirstTimeUseLoading({ onReady }: { onReady: () => void }) {
  const dispatch = useDispatch();
  const meId = useSelector(getMeId);
  const me = useSelector(getMe);
  const companyId = useSelector(getCompanyId);
  const isReady = useSelector(getStatusApp) === 'isLogin' && Boolean(me && companyId);

  useEffect(() => {
    if (meId && companyId === settings.areaCompanyId) dispatch(getListFollow(meId));
    // Only who it was when the screen opened counts.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  useEffect(() => {
    if (isReady) onReady();
    // Once, whatever its owner gives it meanwhile.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isReady]);

  return (
    <View style={styles.screen}>
      <AppText text="Thiết lập lần đầu mời bạn vui lòng chờ trong giây lát..." style={styles.text} />
      <ActivityIndicator size="large" color={tolm_blue} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', marginHorizontal: 30, gap: 20 },
  text: { color: '#000', fontSize: fontSizes.huge, textAlign: 'center' },
});
