/** Opens the browser's file chooser; an empty list when nothing is chosen. */
export function chooseFiles({ accept = '', multiple = true, capture = false } = {}): Promise<File[]> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept, multiple });
  if (capture) input.capture = 'environment';
  input.hidden = true;
  // Some browsers forget a chooser that stands in no page.
  document.body.append(input);
  return new Promise<File[]>((resolve) => {
    input.addEventListener('change', () => resolve([...input.files ?? []]));
    input.addEventListener('cancel', () => resolve([]));
    input.click();
  }).finally(() => input.remove());
}
