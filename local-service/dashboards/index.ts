import { htmlPage } from '../html';
import { bars, columns, count, map, tile } from './charts';
import { ages, doses, today, vietnam, wards, world, type Place } from './numbers';

const percent = (value: number) => `${value}%`;
const leading = (places: Place[], how: number) => bars(places.slice(0, how).map(({ name, cases }) => [name, cases]));
const card = (heading: string, body: string) => `<section><h2>${heading}</h2>${body}</section>`;

function summary(): string {
  const { total, ill, died, recovered, days } = today();
  const newest = days.at(-1)?.cases ?? 0;
  return `<div class="tiles">
      ${tile('Ca nhiễm', total, `+${count(newest)} hôm nay`, '#d3453b')}
      ${tile('Đang điều trị', ill, 'trong cả nước', '#c2700c')}
      ${tile('Khỏi bệnh', recovered, `${((recovered / total) * 100).toFixed(1).replace('.', ',')}%`, '#23804a')}
      ${tile('Tử vong', died, `${((died / total) * 100).toFixed(1).replace('.', ',')}%`, '#5d6b7a')}
    </div>
    ${card('Ca mới trong 30 ngày', columns(days))}
    ${card('Tiêm chủng', bars(doses, percent))}`;
}

const detail = () => `
  ${card('Thị xã Bình An, 7 ngày qua', bars(wards))}
  ${card('Theo độ tuổi', bars(ages, percent))}
  ${card('Theo tỉnh, thành phố', leading(vietnam, vietnam.length))}`;

const islands = [[615, 448, 'Hoàng Sa'], [700, 864, 'Trường Sa']].map(([x, y, name]) =>
  `<circle cx="${x}" cy="${y}" r="4"/><circle cx="${Number(x) + 14}" cy="${Number(y) + 9}" r="3"/><text x="${x}" y="${Number(y) + 40}" text-anchor="middle">${name}</text>`);

const national = () => `
  ${card('Ca nhiễm theo tỉnh, thành phố', map(vietnam, {
    label: 'Bản đồ Việt Nam', viewBox: '0 0 780 965', steps: [20_000, 40_000, 80_000, 300_000], more: islands.join(''),
  }))}
  ${card('Nhiều ca nhất', leading(vietnam, 10))}`;

const international = () => `
  ${card('Ca nhiễm theo quốc gia', map(world, {
    label: 'Bản đồ thế giới', viewBox: '0 28 1000 444', steps: [100_000, 1_000_000, 10_000_000, 30_000_000],
  }))}
  ${card('Nhiều ca nhất', leading(world, 15))}`;

const dashboards: Record<string, [title: string, draw: () => string]> = {
  1: ['Tổng hợp', summary],
  2: ['Chi tiết', detail],
  3: ['Việt Nam', national],
  4: ['Thế giới', international],
};

/** A page of numbers about the epidemic, drawn as they are now. */
export function drawDashboard(page: string): string | undefined {
  const [title = '', draw] = dashboards[page] ?? [];
  const time = new Date().toLocaleString('vi-VN', { timeZone: 'Asia/Ho_Chi_Minh', hour: '2-digit', minute: '2-digit', day: 'numeric', month: 'numeric' });
  return draw && htmlPage(title, `${style}${draw()}<p class="source">Cập nhật ${time}. Đây là số liệu mẫu để dùng thử.</p>`);
}

const style = `<style>
  :root { --heat: #c62f2f; }
  body { padding-top: 1rem; }
  section, .tile { border-radius: 1rem; background: var(--card); box-shadow: 0 1px 3px #0001; }
  section { margin-top: .8rem; padding: 1rem; }
  h2 { margin: 0 0 .8rem; font-size: 1rem; }
  .tiles { display: grid; grid-template-columns: repeat(auto-fit, minmax(9.5rem, 1fr)); gap: .8rem; }
  .tile { display: grid; padding: .8rem 1rem; border-left: .3rem solid var(--hue); }
  .tile strong { font-size: 1.5rem; line-height: 1.3; color: color-mix(in srgb, var(--hue) 75%, var(--ink)); }
  small, .source, .legend { color: var(--soft); }
  .source { margin: 1rem 0 0; font-size: .8rem; text-align: center; }
  svg { display: block; width: 100%; }
  svg text { fill: var(--soft); font-size: 17px; }
  .columns rect { fill: color-mix(in srgb, var(--heat) 55%, var(--card)); }
  .columns polyline { fill: none; stroke: var(--heat); stroke-width: 3; stroke-linejoin: round; }
  .rule { stroke: var(--line); }
  .bars { width: 100%; border-collapse: collapse; font-variant-numeric: tabular-nums; }
  .bars th { padding: .35rem .6rem .35rem 0; font-weight: 400; text-align: left; white-space: nowrap; }
  .bars td { width: 55%; }
  .bars td:last-child { width: 1%; padding-left: .6rem; text-align: right; }
  .bars i { display: block; height: .7rem; min-width: .2rem; border-radius: .35rem; background: var(--heat); }
  .map { max-height: 75vh; }
  .map path { stroke: var(--card); stroke-width: .8; cursor: pointer; }
  .map .chosen { stroke: var(--ink); stroke-width: 2; }
  .map circle { fill: var(--heat); }
  .map text { font-size: 22px; }
  .told { margin: 0 0 .6rem; color: var(--ink); font-weight: 600; }
  .legend { display: flex; flex-wrap: wrap; gap: .3rem .9rem; margin-top: .8rem; font-size: .8rem; }
  .legend i { display: inline-block; width: .9rem; height: .9rem; margin-right: .3rem; border-radius: .2rem; vertical-align: -.1rem; }
  ${[12, 30, 50, 72, 100].map((share, step) => {
    const color = `color-mix(in srgb, var(--heat) ${share}%, var(--card))`;
    return `.heat${step} { fill: ${color}; background: ${color}; }`;
  }).join('\n  ')}
</style>`;
