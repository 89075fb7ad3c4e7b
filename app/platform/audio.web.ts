import type { AudioHandlers, AudioPlayer } from './audio';

export type { AudioHandlers, AudioPlayer } from './audio';

/** Opens a sound, paused. */
export function openAudio(address: string, { onLoad, onProgress, onEnd, onError }: AudioHandlers = {}): AudioPlayer {
  const player = new Audio(address);
  player.preload = 'metadata';
  player.onerror = () => onError?.();
  player.onended = () => {
    player.currentTime = 0;
    onEnd?.();
  };
  let loaded = false;
  const load = () => {
    if (loaded || !Number.isFinite(player.duration)) return;
    loaded = true;
    player.currentTime = 0;
    player.ontimeupdate = () => {
      if (!player.paused) onProgress?.(player.currentTime);
    };
    onLoad?.(player.duration);
  };
  player.ondurationchange = load;
  player.onloadedmetadata = () => {
    load();
    // Browsers record without writing the length; looking for the end makes them find it.
    if (!loaded) player.currentTime = Number.MAX_SAFE_INTEGER;
  };
  return {
    play() {
      if (player.error) player.load();
      player.play().catch((error: Error) => {
        // A pause right after it is no fault.
        if (error.name !== 'AbortError') onError?.();
      });
    },
    pause: () => player.pause(),
    seek: (seconds) => void (player.currentTime = seconds),
    remove() {
      player.onerror = null;
      player.pause();
      player.removeAttribute('src');
      player.load();
    },
  };
}
