import { useState } from 'react';
import { PageView, TabbedPages } from '../../base/components';
import { settings } from '../../settings';
import type { ScreenProps } from '../../shell/navigation/types';
import { BlueScreen } from './BlueScreen';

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
  <BlueScreen title="Cập nhật dịch bệnh" navigation={navigation}>
    <Dashboards pages={numbers} isStill />
  </BlueScreen>
);

/** Where the infected are. Links name the map that comes first by its place. */
export const BanDoScreen = ({ navigation, route }: ScreenProps<'BanDoScreen'>) => (
  <BlueScreen title="Bản đồ lây nhiễm" navigation={navigation}>
    <Dashboards pages={maps} first={route.params?.tabrouter === '1' ? 1 : 0} />
  </BlueScreen>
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
