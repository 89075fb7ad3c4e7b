/** Clears what a page may clear: the cookies that scripts can read, at every domain and path they may be kept for. */
export function clearCookies(): Promise<void> {
  const names = document.cookie.split(';').map((cookie) => cookie.split('=')[0]!.trim()).filter(Boolean);
  const parts = location.hostname.split('.');
  const domains = ['', ...parts.map((_part, index) => `; domain=${parts.slice(index).join('.')}`)];
  const folders = location.pathname.split('/');
  const paths = ['/', ...folders.map((_folder, index) => folders.slice(0, index + 1).join('/')).filter(Boolean)];
  for (const name of names) {
    for (const domain of domains) {
      for (const path of paths) document.cookie = `${name}=; max-age=0; path=${path}${domain}`;
    }
  }
  return Promise.resolve();
}
