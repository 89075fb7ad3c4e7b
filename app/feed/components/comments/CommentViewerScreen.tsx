import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { BackHeader, ThemeBackground } from '../../../base/components';
import { useTheme } from '../../../contants/styles';
import { getHeadingColor } from '../../../session/selectors';
import type { ScreenProps } from '../../../shell/navigation/types';
import { CommentArea } from './CommentArea';
import { CommentReactionHeader } from './CommentReactionHeader';

/** What people say about one entry. */
export function CommentViewerScreen({ navigation, route }: ScreenProps<'CommentViewerScreen'>) {
  const { entryId, groupId, showKeyBoard = false, gopy = false } = route.params;
  const { backGroundColor, backGroundHeaderApp, backGroundTransparent } = useTheme();
  const color = useSelector(getHeadingColor);
  // What people say about the app is for reading, unless somebody asks to comment on it.
  const canWrite = !gopy || showKeyBoard;
  return (
    <View style={[styles.screen, { backgroundColor: backGroundColor }]}>
      <ThemeBackground>
        <View style={styles.screen}>
          <SafeAreaView edges={['top']} style={[styles.header, { backgroundColor: backGroundHeaderApp }]}>
            <BackHeader navigationApp={navigation} text="Bình luận" colorText={color} />
          </SafeAreaView>
          <View style={[styles.screen, { backgroundColor: backGroundTransparent }]}>
            {!gopy && <CommentReactionHeader parentId={entryId} style={styles.reactions} />}
            <CommentArea grandParentId={groupId} parentId={entryId} canWrite={canWrite} showKeyBoard={showKeyBoard} />
          </View>
        </View>
      </ThemeBackground>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { zIndex: 1, boxShadow: '0 1px 4px #0002' },
  reactions: { borderBottomWidth: 0.65, borderBottomColor: '#ccc' },
});
