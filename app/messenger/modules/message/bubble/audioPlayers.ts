import type { Id } from '../../../../base/types';

const players = new Map<Id, () => void>();

/** The spoken answers on screen, by message, so that whoever needs silence can have it. */
export const audioPlayers = {
  add: (messageId: Id, pause: () => void) => void players.set(messageId, pause),
  remove: (messageId: Id) => void players.delete(messageId),
  pauseAll: () => players.forEach((pause) => pause()),
};
