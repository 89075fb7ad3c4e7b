// Draws the office emoticons. `node scripts/emoticons/draw.mjs sheet.png` also puts them all on one sheet, to look at.
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { chromium } from '@playwright/test';
import { findChromium } from '../chromium.mjs';
import { faces } from './faces.mjs';
import { figures } from './figures.mjs';
import { animate } from './webp.mjs';

/**
 * Frame n is drawn at t = n / 8, so t runs from 0 to 0.875 and never reaches 1, where a looping
 * motion is back at its start.
 */
const FRAMES = 8;
const FRAME_TIME = 150;
/** Pixels to a point, for the screens of today's phones. */
const SCALE = 2;

/**
 * The slash at the end matters: without it, relative paths such as emoticons/ would resolve beside
 * emoji and not inside it.
 */
const to = new URL('../../app/base/emoji/', import.meta.url);
/**
 * The font travels inside each SVG that has text, since a browser loads no outside files for an
 * SVG shown as an image.
 */
const font = await readFile(createRequire(import.meta.url).resolve('@expo-google-fonts/roboto/700Bold/Roboto_700Bold.ttf'), 'base64');
const fontStyle = `<style>@font-face { font-family: Roboto; src: url(data:font/ttf;base64,${font}) }</style>`;
/**
 * Faces and figures need distinct numbers, as a figure would replace a face with the same one.
 * Whole-number keys come out in rising order, whichever table holds them.
 */
const emoticons = Object.entries({ ...faces, ...figures }).map(([number, emoticon]) => ({ number, ...emoticon }));

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();

/** Compresses a drawing in the browser, which has the encoder. */
const toWebp = async (svg, width, height) => Buffer.from(await page.evaluate(async ([source, w, h]) => {
  const image = document.createElement('img');
  // Colours contain #, which would end the data URL early if it were not encoded.
  image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(source)}`;
  await image.decode();
  const canvas = Object.assign(document.createElement('canvas'), { width: w, height: h });
  canvas.getContext('2d').drawImage(image, 0, 0, w, h);
  return canvas.toDataURL('image/webp', 0.8).split(',')[1];
}, [svg, width, height]), 'base64');

function svgAt({ width, height, draw }, frame) {
  const drawing = draw(frame / FRAMES);
  const style = drawing.includes('<text') ? fontStyle : '';
  // The viewBox stays in points while the size is in pixels: a 20 by 20 drawing fills 40 by 40
  // with its coordinates unchanged.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width * SCALE}" height="${height * SCALE}" viewBox="0 0 ${width} ${height}">${style}${drawing}</svg>`;
}

await mkdir(new URL('emoticons/', to), { recursive: true });
for (const emoticon of emoticons) {
  const [width, height] = [emoticon.width * SCALE, emoticon.height * SCALE];
  // Only neighbours are joined: four like pictures in a row become one of 600, but a last frame
  // like the first stays apart.
  const frames = [];
  for (let frame = 0; frame < FRAMES; frame += 1) {
    const picture = await toWebp(svgAt(emoticon, frame), width, height);
    // A face that rests takes one longer frame.
    if (frames.at(-1)?.picture.equals(picture)) frames.at(-1).time += FRAME_TIME;
    else frames.push({ picture, time: FRAME_TIME });
  }
  await writeFile(new URL(`emoticons/${emoticon.number}.webp`, to), animate(frames, width, height));
}

const imports = emoticons.map(({ number }) => `import e${number} from './emoticons/${number}.webp';`);
/**
 * Names go between single quotes as they are, so a name must hold no apostrophe.
 */
const entries = emoticons.map(({ number, name, width, height }) => `  ${number}: { name: '${name}', width: ${width}, height: ${height}, picture: e${number} },`);
await writeFile(new URL('emoticonPictures.ts', to), `// Written by scripts/emoticons/draw.mjs, which draws the pictures.
import type { ImageRequireSource } from 'react-native';
${imports.join('\n')}

export interface EmoticonPicture {
  name: string;
  width: number;
  height: number;
  picture: ImageRequireSource;
}

/** The office emoticons by their numbers. They move. */
export const emoticonPictures: Readonly<Record<number, EmoticonPicture>> = {
${entries.join('\n')}
};
`);

const sheet = process.argv[2];
if (sheet) {
  const cells = emoticons.map((emoticon) => `<figure>${[0, 2, 4, 6].map((frame) => svgAt(emoticon, frame)).join('')}<figcaption>${emoticon.number} ${emoticon.name}</figcaption></figure>`);
  await page.setViewportSize({ width: 1800, height: 900 });
  await page.setContent(`${fontStyle}<style>body { display: flex; flex-wrap: wrap; gap: 10px; font: 13px sans-serif } figure { margin: 0; padding: 4px; background: #eef }</style>${cells.join('')}`);
  await page.screenshot({ path: sheet, fullPage: true });
}
await browser.close();
