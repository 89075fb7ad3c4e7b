const NARROWEST = 120;
const WIDEST = 241;

export const voiceWidth = (seconds: number) => (seconds <= 5 ? NARROWEST : Math.min(NARROWEST + 4 * seconds, WIDEST));

/** As minutes and seconds; `progress` is the part that has been played. */
export function remainingTime(seconds: number, progress: number): string {
  const left = Math.floor(seconds - progress * seconds);
  return `${Math.floor(left / 60)}:${String(left % 60).padStart(2, '0')}`;
}
