const ZERO_CELSIUS = 273;
export const DAY = 86_400_000;

const skies = [
  ['clear sky', '01'], ['few clouds', '02'], ['scattered clouds', '03'], ['broken clouds', '04'], ['overcast clouds', '04'],
  ['light rain', '10'], ['moderate rain', '10'], ['thunderstorm', '11'],
] as const;

/** The same for the same place and day, another one elsewhere and tomorrow: colder to the north, and at night. */
export function weatherOf({ lat = '11', lon = '106.7' }: Record<string, string | undefined>, time: number) {
  const day = Math.floor(time / DAY);
  const luck = (day * 7 + Math.round(Number(lat) * 13 + Number(lon) * 5)) % 97;
  const [description, code] = skies[luck % skies.length]!;
  const highest = ZERO_CELSIUS + Math.round(34 - (Number(lat) - 8) * 0.6 - (luck % 4));
  return { description, code, highest, lowest: highest - 6 - (luck % 3), humidity: 62 + (luck % 30) };
}

/** What the town's offices do on any day. */
export const meetings = [
  ['07:30', '08:30', 'Giao ban đầu ngày', 'Phòng họp 1'],
  ['09:00', '11:00', 'Họp về chiếu sáng công cộng', 'Phòng họp 2'],
  ['14:00', '16:30', 'Tiếp công dân định kỳ', 'Trung tâm Hành chính công'],
];
