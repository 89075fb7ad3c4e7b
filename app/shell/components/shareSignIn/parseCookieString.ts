/** Values stay as the page has them: a session ends with whatever byte it ends with. */
export function parseCookieString(text: string): Map<string, string> {
  return new Map(text.split(';').map((part) => {
    const name = part.trim().split('=')[0]!;
    return [name, part.slice(part.indexOf('=') + 1)] as const;
  }));
}
