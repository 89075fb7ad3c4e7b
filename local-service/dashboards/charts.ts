import { escapeHtml } from '../html';
import type { Place } from './numbers';

export const count = (value: number) => value.toLocaleString('vi-VN');
const dayAndMonth = (date: Date) => `${date.getUTCDate()}/${date.getUTCMonth() + 1}`;

/** A number that is read at a glance. */
export const tile = (name: string, value: number, note: string, color: string) =>
  `<div class="tile" style="--hue: ${color}"><small>${name}</small><strong>${count(value)}</strong><small>${note}</small></div>`;

/** A column for each day, and a line through their weekly means. */
export function columns(days: { date: Date; cases: number }[]): string {
  const [width, height, step] = [600, 220, 600 / days.length];
  const most = Math.max(...days.map(({ cases }) => cases));
  const top = 10 ** Math.floor(Math.log10(most));
  const ceiling = Math.ceil(most / top) * top;
  const y = (cases: number) => Math.round(height - (cases / ceiling) * height);
  const lines = [0, 0.5, 1].map((part) => `<line x1="0" x2="${width}" y1="${y(ceiling * part)}" y2="${y(ceiling * part)}" class="rule"/>`);
  const bars = days.map(({ date, cases }, index) =>
    `<rect x="${(index * step + 2).toFixed(1)}" y="${y(cases)}" width="${(step - 4).toFixed(1)}" height="${height - y(cases)}" rx="3"><title>${dayAndMonth(date)}: ${count(cases)} ca</title></rect>`);
  const means = days.map((_, index) => {
    const week = days.slice(Math.max(0, index - 6), index + 1);
    return `${((index + 0.5) * step).toFixed(1)},${y(week.reduce((sum, { cases }) => sum + cases, 0) / week.length)}`;
  });
  const dates = days.flatMap(({ date }, index) =>
    index % 7 === 3 ? `<text x="${((index + 0.5) * step).toFixed(1)}" y="${height + 22}" text-anchor="middle">${dayAndMonth(date)}</text>` : []);
  return `<svg class="columns" viewBox="0 -24 ${width} ${height + 54}" role="img" aria-label="Số ca mới mỗi ngày">
    ${lines.join('')}<text y="-6">${count(ceiling)}</text>${bars.join('')}<polyline points="${means.join(' ')}"/>${dates.join('')}</svg>`;
}

/** Names with bars as long as what they stand for. */
export function bars(rows: [name: string, value: number][], text = count): string {
  const most = Math.max(...rows.map(([, value]) => value));
  const row = ([name, value]: [string, number]) =>
    `<tr><th scope="row">${escapeHtml(name)}</th><td><i style="width: ${((value / most) * 100).toFixed(1)}%"></i></td><td>${text(value)}</td></tr>`;
  return `<table class="bars">${rows.map(row).join('')}</table>`;
}

/** From this many cases on, a place has the next deeper colour. */
export interface MapLook {
  label: string;
  viewBox: string;
  steps: number[];
  /** Drawn over the places. */
  more?: string;
}

/** Places in the colours of their numbers. A touch tells a place's own. */
export function map(places: Place[], { label, viewBox, steps, more = '' }: MapLook): string {
  const shapes = places.map(({ name, path, cases }) =>
    `<path d="${path}" class="heat${steps.filter((step) => cases >= step).length}" data-tells="${escapeHtml(name)}: ${count(cases)} ca"/>`);
  const legend = [0, ...steps].map((from, index) =>
    `<span><i class="heat${index}"></i>${from ? `≥ ${count(from)}` : `&lt; ${count(steps[0] ?? 0)}`}</span>`);
  return `<p class="told" role="status">Chạm vào bản đồ để xem số ca</p>
    <svg class="map" viewBox="${viewBox}" role="img" aria-label="${label}">${shapes.join('')}${more}</svg>
    <div class="legend">${legend.join('')}</div>
    <script>
      document.querySelector('.map').addEventListener('click', function (event) {
        var tells = event.target.getAttribute('data-tells');
        if (!tells) return;
        document.querySelectorAll('.chosen').forEach(function (one) { one.classList.remove('chosen'); });
        event.target.classList.add('chosen');
        // What is drawn later lies on top.
        event.target.parentNode.appendChild(event.target);
        document.querySelector('.told').textContent = tells;
      });
    </script>`;
}
