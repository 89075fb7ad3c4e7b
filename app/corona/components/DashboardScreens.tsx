import { useState } from 'react';
import { PageView, TabbedPages } from '../../base/components';
import { CitizenScreen } from '../../citizen/components/CitizenScreen';
import { settings } from '../../settings';
import type { ScreenProps } from '../../shell/navigation/types';

const { summary, detail, national, world } = settings.dashboards;

const numbers = [
  { key: summary, title: 'Tổng hợp' },
  { key: detail, title: 'Chi Tiết' },
];
const maps = [
  { key: national, title: 'Việt Nam' },
  { key: world, title: 'Thế Giới' },
];

/** The epidemic in numbers. */
export const ThongKeScreen = ({ navigation }: ScreenProps<'ThongKeScreen'>) => (
  <CitizenScreen isFilled color="#6b8dc8" title="Cập nhật dịch bệnh" navigation={navigation}>
    <Dashboards pages={numbers} isStill />
  </CitizenScreen>
);

/** Where the infected are. Links name the map that comes first by its place. */
export const BanDoScreen = ({ navigation, route }: ScreenProps<'BanDoScreen'>) => (
  <CitizenScreen isFilled color="#6b8dc8" title="Bản đồ lây nhiễm" navigation={navigation}>
    <Dashboards pages={maps} first={route.params?.tabrouter === '1' ? 1 : 0} />
  </CitizenScreen>
);

function Dashboards({ pages, first = 0, isStill }: { pages: { key: string; title: string }[]; first?: number; isStill?: boolean }) {
  const [index, setIndex] = useState(first);
  return (
    <TabbedPages
      tabs={pages}
      index={index}
      onChange={setIndex}
      isStill={isStill}
      renderPage={(uri) => <PageView uri={uri} title={pages.find(({ key }) => key === uri)!.title} />}
      color="#fff"
      labelColor="#fff"
    />
  );
}
