import { webViewPageScript } from '../app/platform/webViews/webViewPage';

const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (sign) => ENTITIES[sign] ?? sign);

/** A value inside a script element; "<" is spelt out so that no text can end the element. */
export const asScript = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c');

/** The one look of all pages that this service draws itself. */
export function htmlPage(title: string, body: string): string {
  return `<!doctype html>
<html lang="vi">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<script>${webViewPageScript}</script>
<style>
  :root { color-scheme: light dark; --ink: #1c2b3a; --soft: #5b6b7b; --paper: #f4f7fa; --card: #fff; --line: #dfe6ed; --key: #0b6fb8; }
  @media (prefers-color-scheme: dark) {
    :root { --ink: #e8eef4; --soft: #9fb0c0; --paper: #121a22; --card: #1c2732; --line: #2c3a48; --key: #6cbcf5; }
  }
  * { box-sizing: border-box; }
  body { margin: 0 auto; max-width: 60rem; padding: 1.5rem 1rem 3rem; background: var(--paper); color: var(--ink); font: 1rem/1.5 system-ui, sans-serif; }
  h1 { margin: 0 0 .25rem; font-size: 1.6rem; line-height: 1.25; }
  h2 { margin: 2rem 0 .75rem; font-size: 1.1rem; }
  p { margin: 0 0 1rem; color: var(--soft); }
  a { color: var(--key); }
  ul { display: grid; grid-template-columns: repeat(auto-fill, minmax(16rem, 1fr)); gap: .6rem; margin: 0; padding: 0; list-style: none; }
  .card { display: flex; align-items: center; gap: .8rem; min-height: 4rem; padding: .6rem .8rem; border: 1px solid var(--line); border-radius: .9rem; background: var(--card); color: inherit; text-decoration: none; }
  a.card:hover, a.card:focus-visible { border-color: var(--key); outline: none; }
  .card img { width: 3rem; height: 3rem; border-radius: 50%; }
  .card strong { display: block; font-weight: 600; }
  .card small { color: var(--soft); }
  form { display: grid; gap: .9rem; max-width: 22rem; }
  label { display: grid; gap: .3rem; color: var(--soft); }
  input, select, button { min-height: 2.75rem; padding: 0 .8rem; border: 1px solid var(--line); border-radius: .6rem; background: var(--card); color: var(--ink); font: inherit; }
  button { border: 0; background: #0b6fb8; color: #fff; font-weight: 600; }
  article { padding: 1rem 0; border-top: 1px solid var(--line); }
  article p { color: inherit; }
</style>
${body}
</html>`;
}
