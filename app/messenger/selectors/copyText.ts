import type { RootState } from '../../base/types';
import { usersSelector } from '../../organisation/selectors/users';
import { getContentCopyMessage } from '../../session/selectors/profile';
import { LIKE } from '../like';
import type { Message } from '../types';

/** A message's text as it goes elsewhere, where nothing else says whose it was. */
export function getCopyText(state: RootState, message: Message): string | undefined {
  const data = message.get('data');
  const name = usersSelector.get(state, data.get('senderId'))?.get('data').get(getContentCopyMessage(state));
  const content = data.get('content');
  if (typeof content !== 'string') return undefined;
  const text = content.trimStart() === LIKE ? '👍' : content.trimStart();
  return name ? `${name}: ${text}` : text;
}
