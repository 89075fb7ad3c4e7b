import * as optional from './optional';
import { start } from './start';

// The page with what it has switched off; the address says which of it to show.
const names = new URLSearchParams(location.search).get('plugins')?.split(' ');
start(Object.fromEntries(Object.entries(optional).filter(([name]) => !names || names.includes(name))));
