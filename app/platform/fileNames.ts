/** The last part of a name or address that came from others: where a file goes is never theirs to say. */
export function safeFileName(name: string, otherwise = 'file') {
  const last = name.split(/[?#]/)[0]!.split(/[\\/]/).at(-1)!;
  // eslint-disable-next-line no-control-regex -- these are what must go
  return last.replace(/[\u0000-\u001f<>:"|*]/g, '').replace(/^\.+/, '').trim() || otherwise;
}
