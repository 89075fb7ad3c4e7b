import { useNavigation } from '@react-navigation/native';
import { useState, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { Id } from '../../../base/types';
import type { FeedbackPointMap } from '../../../managerment/components/FeedbackPointMap/FeedbackPointMap';
import { getMeId } from '../../../session/selectors';
import type { AppNavigation } from '../../../shell/navigation/types';
import { CitizenScreen } from '../CitizenScreen';
import { EntryMapCarousel } from './EntryMapCarousel';
import { FeedbackFeedList } from './FeedbackFeedList';
import { filteredFeed } from './filteredFeed';

interface Props extends Pick<ComponentProps<typeof FeedbackFeedList>, 'firstUse' | 'callbackUse' | 'animationTab' | 'paddingTop'> {
  groupId: Id;
  showHeader?: boolean;
  showMap?: boolean;
  /** Draws the map of the reports, which leads the list below it. */
  renderHeader?: (map: ComponentProps<typeof FeedbackPointMap>) => ReactNode;
}

/** What citizens report: as a list, and on a map, which may take the whole screen. */
export function CitizenFeedbackScreen({ groupId, showHeader = true, showMap = true, renderHeader, ...list }: Props) {
  const navigation = useNavigation<AppNavigation>();
  const meId = useSelector(getMeId);
  const [fullScreen, setFullScreen] = useState(false);
  const [feed, setFeed] = useState({});
  const renderMap = () => renderHeader?.({
    fullScreen,
    onToogleMapState: () => setFullScreen(!fullScreen),
    onFilterEntry: (filter) => setFeed(filteredFeed(meId, filter)),
  });
  const content = fullScreen ? (
    <View style={styles.page}>
      {renderMap()}
      <View style={styles.strip}><EntryMapCarousel groupId={groupId} type="feedback" {...feed} /></View>
    </View>
  ) : (
    <FeedbackFeedList groupId={groupId} type="feedback" {...feed} {...list} renderHeader={showMap ? renderMap : undefined} />
  );
  return showHeader ? <CitizenScreen title="Ý kiến người dân" color="#0271C0" navigation={navigation}>{content}</CitizenScreen> : content;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  strip: { position: 'absolute', left: 0, right: 0, bottom: 15, pointerEvents: 'box-none' },
});
