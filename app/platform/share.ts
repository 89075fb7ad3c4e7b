import { Share as PhoneShare } from 'react-native';
import Share from 'react-native-share';

/** What became of it; a browser without a share sheet copies texts and saves files instead. */
export type Shared = 'shared' | 'copied' | 'saved';

export async function shareText(message: string): Promise<Shared> {
  const { action } = await PhoneShare.share({ message });
  if (action === PhoneShare.dismissedAction) throw new Error('Sharing was cancelled');
  return 'shared';
}

/** Takes addresses of files on the phone, or the files themselves as data addresses. */
export async function shareFiles(urls: string[]): Promise<Shared> {
  await Share.open({ urls });
  return 'shared';
}
