import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText, CompactTime, LightText, MediumText, UriImage } from '../../../base/components';
import { ScrollPage } from '../../../base/components/screens/barRoom';
import { TitledScreen } from '../../../base/components/screens/TitledScreen';
import type { PersistentMap, RootState } from '../../../base/types';
import { isDarkTheme, themePalettes, tolm_green, useTheme } from '../../../contants/styles';
import { getTheme } from '../../../session/selectors';
import { companyId } from '../../../settings/editions';
import type { ScreenProps } from '../../../shell/navigation/types';
import { homeEntriesSelector } from '../../selectors';
import { COLUMN } from '../column';
import { CommentArea } from '../comments/CommentArea';
import { CommentReactionHeader } from '../comments/CommentReactionHeader';
import { AboveAudioBar, ArticleAudioBar } from './ArticleAudioBar';
import { MissingNews } from './MissingNews';
import { NewsHtmlContent } from './NewsHtmlContent';

/** The home news keep comments and reactions apart from those of the network. */
const header = { 'Company-Id': companyId };

/** One article of the home news. */
export function NewsContent({ navigation, route }: ScreenProps<'NewsContent'>) {
  const { newsId, parentId, hasComment = false } = route.params;
  const { backGroundTransparent } = useTheme();
  const isDark = isDarkTheme(useSelector(getTheme));
  const news = useSelector((state: RootState) => homeEntriesSelector.get(state, newsId)) as PersistentMap | undefined;
  const article = <Article news={news} />;
  return (
    <TitledScreen navigationApp={navigation} text={textOf(news, 'chanel')} colorText={isDark ? '#fff' : tolm_green} styleText={styles.channel}>
      <AboveAudioBar entry={news}>
        <View style={[styles.screen, { backgroundColor: backGroundTransparent }]}>
          {!news ? (
            <MissingNews />
          ) : hasComment ? (
            <CommentArea
              canWrite
              grandParentId={parentId}
              parentId={newsId}
              header={header}
              head={
                <>
                  {article}
                  <CommentReactionHeader parentId={newsId} header={header} />
                </>
              }
            />
          ) : (
            <ScrollPage showsVerticalScrollIndicator={false} contentContainerStyle={styles.column}>{article}</ScrollPage>
          )}
        </View>
      </AboveAudioBar>
      <ArticleAudioBar entry={news} />
    </TitledScreen>
  );
}

const textOf = (news: PersistentMap | undefined, field: string) => {
  const text: unknown = news?.getIn(['data', field]);
  return typeof text === 'string' ? text : '';
};

function Article({ news }: { news: PersistentMap | undefined }) {
  const theme = useTheme();
  const { titleColor, colorTimeEntry } = theme;
  const width = Math.min(useWindowDimensions().width, COLUMN);
  const time: unknown = news?.getIn(['data', 'pub_date']);
  const picture = textOf(news, 'image_url');
  return (
    <View>
      {picture && <UriImage url={picture} styles={{ width, height: width * 0.65 }} />}
      <View style={styles.words}>
        <MediumText accessibilityRole="header" text={textOf(news, 'title')} style={[styles.title, { color: titleColor }]} />
        <View style={styles.origin}>
          <LightText text={textOf(news, 'chanel')} style={[styles.small, { color: theme === themePalettes.dark ? titleColor : tolm_green }]} />
          {typeof time === 'number' && (
            <>
              <AppText text=" | " style={{ color: colorTimeEntry }} />
              <CompactTime value={time * 1000} style={[styles.small, { color: colorTimeEntry }]} />
            </>
          )}
        </View>
        <MediumText text={textOf(news, 'description')} style={[styles.summary, { color: titleColor }]} />
        <NewsHtmlContent html={textOf(news, 'htmlContent') || undefined} width={width} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  channel: { fontSize: 21 },
  column: { width: '100%', maxWidth: COLUMN, alignSelf: 'center', paddingBottom: 20 },
  words: { gap: 8, padding: 15 },
  title: { fontSize: 28, lineHeight: 35 },
  origin: { flexDirection: 'row', alignItems: 'center' },
  small: { fontSize: 13 },
  summary: { fontSize: 15, lineHeight: 22 },
});
