import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { PageView, TabbedPages } from '../../base/components';
import type { RootState } from '../../base/types';
import { COMPANY_CONFIG_KEYS, companyConfigSelectors } from '../../organisation/selectors';
import { newsCategories, type NewsCategory } from './newsCategories';
import { NewsEntryList } from './NewsEntryList';
import { NewsGroupEntryList } from './NewsGroupEntryList';

const tabs = newsCategories.map(({ link, name }) => ({ key: link, title: name }));

/** The news by category; `first` is the link of the one that is shown first. */
export function NewsTabs({ first }: { first: string | undefined }) {
  const [index, setIndex] = useState(() => Math.max(0, tabs.findIndex(({ key }) => key === first)));
  return (
    <TabbedPages
      tabs={tabs}
      index={index}
      onChange={setIndex}
      renderPage={(link) => <Category {...newsCategories.find((category) => category.link === link)!} />}
      color="#fff"
      labelColor="#fff"
      barStyle={styles.bar}
    />
  );
}

function Category({ link, id, name }: NewsCategory) {
  switch (link) {
    case 'baiviet':
      return <NewsEntryList groupId={id} />;
    case 'video':
      return <NewsGroupEntryList groupId={id} />;
    case 'thoisu':
      return <NewsPage title={name} setting={COMPANY_CONFIG_KEYS.tinthoisu} />;
    case 'covid':
      return <NewsPage title={name} setting={COMPANY_CONFIG_KEYS.tincovid} />;
  }
}

/** A page of news that the company names in its settings. */
function NewsPage({ title, setting }: { title: string; setting: string }) {
  const address = useSelector((state: RootState) => companyConfigSelectors.getConfig(state, setting));
  return typeof address === 'string' && address ? <PageView uri={address} title={title} /> : null;
}

const styles = StyleSheet.create({
  bar: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#ccc' },
});
