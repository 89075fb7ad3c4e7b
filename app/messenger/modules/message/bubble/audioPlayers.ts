import type { Id } from '../../../../base/types';
import type { AudioPlayer } from '../../../../platform/audio';

interface Entry {
  player: AudioPlayer | undefined;
  onStop?: (() => void) | undefined;
}

const entries = new Map<Id, Entry>();

function pause({ player, onStop }: Entry) {
  if (!player) return;
  player.pause();
  onStop?.();
}

/** The spoken answers on screen, by message, so that whoever needs silence can have it. */
export const audioPlayers = {
  add: (messageId: Id, player?: AudioPlayer, onStop?: () => void) => void entries.set(messageId, { player, onStop }),
  remove: (messageId: Id) => void entries.delete(messageId),
  removeAll: () => entries.clear(),
  pauseAll: () => entries.forEach(pause),
  pauseItem: (messageId: Id) => pause(entries.get(messageId) ?? { player: undefined }),
  getItem: (messageId: Id) => entries.get(messageId),
  getAll: (): ReadonlyMap<Id, Entry> => entries,
};
