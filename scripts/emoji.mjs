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

const lines = keys.join(' ').match(/.{1,130}(?: |$)/g).map((line) => line.trim());
await writeFile(new URL('../app/richText/emojiKeys.ts', import.meta.url), `// Written by scripts/emoji.mjs, which draws the pictures.
/** The emoji that have a picture: their code points, without those that only join or vary others. */
export const emojiKeys: ReadonlySet<string> = new Set(\`
${lines.join('\n')}
\`.trim().split(/\\s+/));
`);
console.log(`${keys.length} pictures`);
