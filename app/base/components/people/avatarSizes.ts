import { initialWindowSize, isIOS } from '../../../platform/app';

interface AvatarMeasures {
  side: number;
  radius: number;
  /** Font size of the letter that stands in for a picture. */
  initial?: number;
  /** The mark of who is online; sizes without it are too small or too large for one. */
  dot?: { side: number; bottom: number; border: number };
}

const byPlatform = (android: number, ios: number) => (isIOS ? ios : android);
const half = Math.min(initialWindowSize.width, initialWindowSize.height) / 2.05;

const measures = {
  min: { side: byPlatform(16, 15.7), radius: byPlatform(8, 7.35), initial: 8 },
  small: { side: byPlatform(24, 25.5), radius: byPlatform(12, 12.75), initial: 10 },
  normal: {
    side: byPlatform(36, 34.4),
    radius: byPlatform(18, 17.2),
    initial: 16,
    dot: { side: 10, bottom: 3, border: 1.5 },
  },
  large: { side: 40, radius: 20, initial: 20, dot: { side: 11, bottom: 3.5, border: 2 } },
  larger: {
    side: byPlatform(48, 47.6),
    radius: byPlatform(24, 23.55),
    initial: 21,
    dot: { side: 12, bottom: 4, border: 2 },
  },
  largest: { side: byPlatform(63, 60), radius: byPlatform(31.5, 30), initial: 24 },
  huge: { side: 100, radius: 50, initial: 25 },
  bigger: { side: half, radius: 100 },
} satisfies Record<string, AvatarMeasures>;

export type AvatarSize = keyof typeof measures;
export const avatarSizes: Record<AvatarSize, AvatarMeasures> = measures;
