import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { CovidHeader } from '../../citizen/components/feedback/CovidHeader';
import { lifecycle } from '../../session/actions';
import { NewsTabs } from './NewsTabs';

interface Props {
  /** The link of the category that is shown first. */
  first: string | undefined;
  /** A band across its top, for where no screen names it. A host's tabs then lie over its end. */
  showHeader?: boolean;
}

/** All news, by category. */
export function NewsTabPage({ first, showHeader = true }: Props) {
  const dispatch = useDispatch();
  // Not as soon as an article covers the list: whoever comes back from it goes on reading where they were.
  useEffect(() => () => void dispatch(lifecycle.changeTab({ tab: 'homeApp', count: 12 })), [dispatch]);
  return (
    <View style={[styles.page, showHeader && styles.aboveTabs]}>
      {showHeader && <CovidHeader />}
      <NewsTabs first={first} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, aboveTabs: { paddingBottom: 66 } });
