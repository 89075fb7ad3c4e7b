// Renders the drawings beside this file to the pictures that ship with the client.
import { readdir, readFile, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { chromium } from '@playwright/test';
import { findChromium } from '../chromium.mjs';

const from = new URL('./', import.meta.url);
const to = new URL('../../app/contants/styles/pictures/', import.meta.url);
/**
 * Goes into the style as data, so that the page can draw Roboto without loading a file.
 */
const font = await readFile(createRequire(import.meta.url).resolve('@expo-google-fonts/roboto/700Bold/Roboto_700Bold.ttf'), 'base64');
const style = `
  @font-face { font-family: Roboto; src: url(data:font/ttf;base64,${font}) }
  body { margin: 0 }
  svg { display: block }`;

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
for (const name of (await readdir(from)).filter((file) => file.endsWith('.svg'))) {
  // The style comes before the drawing, and each drawing replaces the last one on the same page.
  await page.setContent(`<style>${style}</style>${await readFile(new URL(name, from), 'utf8')}`);
  // Waits for the font to load; a picture taken earlier could lack its text or show another font.
  await page.evaluate('document.fonts.ready');
  // Without the page's white background, what the drawing leaves empty stays transparent.
  const picture = await page.locator('svg').screenshot({ omitBackground: true });
  await writeFile(new URL(name.replace('.svg', '.png'), to), picture);
}
await browser.close();
