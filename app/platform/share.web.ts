import { copyText } from './clipboard';
import { saveFile } from './saveFile';
import type { Shared } from './share';

export type { Shared } from './share';

export async function shareText(message: string): Promise<Shared> {
  if (navigator.canShare?.({ text: message })) {
    await navigator.share({ text: message });
    return 'shared';
  }
  await copyText(message);
  return 'copied';
}

export async function shareFiles(urls: string[]): Promise<Shared> {
  const files = await Promise.all(urls.map(async (url, index) => {
    const blob = await (await fetch(url)).blob();
    const ending = blob.type.split('/')[1]?.split(/[+;]/)[0];
    return new File([blob], ending ? `${index + 1}.${ending}` : String(index + 1), { type: blob.type });
  }));
  if (navigator.canShare?.({ files })) {
    await navigator.share({ files });
    return 'shared';
  }
  files.forEach((file) => saveFile(file, file.name));
  return 'saved';
}
