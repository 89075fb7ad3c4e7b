// Draws the Unicode emoji that texts show as pictures, and lists them. What it reads is needed for this alone, so install it first:
// npm install --no-save @iconify-json/twemoji@1.2.5 emojibase-data@17.0.0
import { mkdir, readFile, rm, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { chromium } from '@playwright/test';
import { findChromium } from './chromium.mjs';

/** Pixels; the largest text shows them 30 points high. */
const SIZE = 72;
/** Later emoji have no place in the keyboards, and show as the system draws them. */
const LATEST_VERSION = 3;
const RAINBOW_FLAG = '1f3f3-1f308';
/** Other names of 👪, 💑 and 💏. */
const DOUBLES = new Set(['1f468-1f469-1f466', '1f469-2764-1f468', '1f469-2764-1f48b-1f468']);

const require = createRequire(import.meta.url);
const read = async (file) => JSON.parse(await readFile(require.resolve(file), 'utf8'));
const keyOf = (codePoints) =>
  codePoints.toLowerCase().split('-').filter((code) => code !== 'fe0f' && code !== '200d').map((code) => code.padStart(4, '0')).join('-');
const isPart = (key) => /^(1f1e[6-9a-f]|1f1f[0-9a-f]|1f3f[b-f])$/.test(key);

const emoji = await read('emojibase-data/en/data.json');
const keys = emoji
  .filter(({ version, hexcode }) => version <= LATEST_VERSION || keyOf(hexcode) === RAINBOW_FLAG)
  .map(({ hexcode }) => keyOf(hexcode))
  .filter((key) => !isPart(key) && !DOUBLES.has(key))
  .sort();

const { icons, width, height } = await read('@iconify-json/twemoji/icons.json');
const names = new Map(Object.entries(await read('@iconify-json/twemoji/chars.json')).map(([codePoints, name]) => [keyOf(codePoints), name]));

const folder = new URL('../editor-page/emoji/', import.meta.url);
await rm(folder, { recursive: true, force: true });
await mkdir(folder, { recursive: true });
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
for (const key of keys) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}" viewBox="0 0 ${width} ${height}">${icons[names.get(key)].body}</svg>`;
  const picture = await page.evaluate(async ([source, size]) => {
    const image = new Image();
    image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(source)}`;
    await image.decode();
    const canvas = Object.assign(document.createElement('canvas'), { width: size, height: size });
    canvas.getContext('2d').drawImage(image, 0, 0);
    return canvas.toDataURL('image/webp', 0.8).split(',')[1];
  }, [svg, SIZE]);
  await writeFile(new URL(`${key}.webp`, folder), Buffer.from(picture, 'base64'));
}
await browser.close();

const wrap = (words) => words.join(' ').match(/.{1,130}(?: |$)/gu).map((line) => line.trim()).join('\n');
await writeFile(new URL('../app/richText/emojiKeys.ts', import.meta.url), `// Written by scripts/emoji.mjs, which draws the pictures.
/** The emoji that have a picture: their code points, without those that only join or vary others. */
export const emojiKeys: ReadonlySet<string> = new Set(\`
${wrap(keys)}
\`.trim().split(/\\s+/));
`);

const groups = { people: [0, 1], nature: [3], food: [4], activity: [6], travel: [5], objects: [7], symbols: [8], flags: [9] };
const shortNames = await read('emojibase-data/en/shortcodes/joypixels.json');
const shown = new Set(keys);
/** Without the mark that asks for a picture where one is shown anyway. */
const textOf = ({ emoji: text }) => (/^\p{Emoji_Presentation}\uFE0F$/u.test(text) ? text.slice(0, -1) : text);
const tables = Object.entries(groups).map(([name, members]) => {
  const rows = emoji
    .filter(({ group, hexcode }) => members.includes(group) && shown.has(keyOf(hexcode)))
    .map((entry) => `${[shortNames[entry.hexcode]].flat()[0]}=${textOf(entry)}${entry.skins?.length === 5 ? '*' : ''}`);
  return `  ${name}: \`\n${wrap(rows)}\n\`,`;
});
await writeFile(new URL('../editor-page/src/optional/emoji/shortNames.ts', import.meta.url), `// Written by scripts/emoji.mjs, which draws the pictures.
/** What people type for emoji, by category, as emojibase lists it. Those with a "*" come in five tones of skin, too. */
export const shortNames = {
${tables.join('\n')}
};
`);
console.log(`${keys.length} pictures`);
