let copied = '';

export function copyText(text: string) {
  copied = text;
  return Promise.resolve();
}
export const readText = () => Promise.resolve(copied);
