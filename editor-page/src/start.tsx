import { createRoot } from 'react-dom/client';
import { EditorPageRoot } from './editor';
import { forwardLog } from './native';
import type { PluginOption } from './shell/createPlugins';
import './styles/page.css';

export function start(pluginOption?: PluginOption) {
  forwardLog();

  // A link, or a file dropped beside the text, would take the place of what is being written.
  addEventListener('click', (event) => (event.target as Element).closest('a') && event.preventDefault(), true);
  for (const name of ['dragover', 'drop']) addEventListener(name, (event) => event.preventDefault());

  createRoot(document.getElementById('app')!).render(<EditorPageRoot pluginOption={pluginOption} />);
}
