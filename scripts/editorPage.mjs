import { createHash } from 'node:crypto';
import { cpSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './steps.mjs';

/** Every bundle carries what lies in `public`. */
const shipped = join(root, 'public/www/editor');

/** Builds the page in which texts are written: one file, with the emoji pictures beside it. */
export async function buildEditorPage({ entry = 'index', target = shipped } = {}) {
  const { build } = await import('esbuild');
  const source = join(root, 'editor-page');
  const { outputFiles } = await build({
    entryPoints: [join(source, `src/${entry}.tsx`)],
    outdir: target,
    bundle: true,
    write: false,
    minify: true,
    // The oldest web view in use. This translates the language, not what is called in it.
    target: 'chrome80',
    inject: [join(source, 'src/olderViews.ts')],
    charset: 'utf8',
    jsx: 'automatic',
    define: { global: 'globalThis', 'process.env.NODE_ENV': '"production"' },
    loader: { '.webp': 'file', '.woff2': 'dataurl' },
    assetNames: 'emoticons/[name]',
    logLevel: 'warning',
  });
  const textOf = (ending) => outputFiles.find(({ path }) => path.endsWith(ending)).text;
  const script = textOf('.js').replaceAll(/<(?=\/script|!--)/gi, '\\x3C');
  const parts = { SCRIPT_HASH: `sha256-${createHash('sha256').update(script).digest('base64')}`, STYLES: textOf('.css'), SCRIPT: script };
  const page = readFileSync(join(source, 'index.html'), 'utf8').replace(/SCRIPT_HASH|STYLES|SCRIPT/g, (name) => parts[name]);

  rmSync(target, { recursive: true, force: true });
  mkdirSync(join(target, 'emoticons'), { recursive: true });
  writeFileSync(join(target, 'index.html'), page);
  for (const { path, contents } of outputFiles) if (path.endsWith('.webp')) writeFileSync(path, contents);
  cpSync(join(source, 'emoji'), join(target, 'emoji'), { recursive: true });
}
