import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { useSelector } from 'react-redux';
import type { Id, PersistentMap, RootState } from '../../base/types';
import { homeUiAction } from '../../feed/actions';
import { NewsRow } from '../../feed/components/NewsRow';
import { hasHomeEntriesSelector, homeEntriesSelector } from '../../feed/selectors';
import type { AppNavigation } from '../../shell/navigation/types';
import { NewsList } from './NewsList';

/** The articles of the edition's own news service. */
export const NewsEntryList = ({ groupId, count }: { groupId: Id; count?: number }) => (
  <NewsList
    queryId={groupId}
    getListAction={homeUiAction.getListEntry}
    groupId={groupId}
    lists={hasHomeEntriesSelector}
    renderNews={renderCard}
    count={count}
  />
);

const renderCard = (id: Id) => <NewsCard entryId={id} />;

const NewsCard = memo(function NewsCard({ entryId }: { entryId: Id }) {
  const navigation = useNavigation<AppNavigation>();
  const data = useSelector((state: RootState) => homeEntriesSelector.get(state, entryId)?.get('data')) as PersistentMap | undefined;
  const time: unknown = data?.get('pub_date');
  return (
    <NewsRow
      picture={data?.get('image_url') as string | undefined}
      title={data?.get('title') as string | undefined}
      origin={data?.get('chanel')}
      time={typeof time === 'number' ? time * 1000 : 0}
      color="#fff"
      noteColor="#fff"
      onPress={() => navigation.navigate('NewsContent', { newsId: entryId, hasComment: false, hasStatusBar: true })}
    />
  );
});
