import { themePalettes, useTheme } from '../../../contants/styles';

/** By code: what a reaction is called, and the colour of that word. */
const words: Record<number, { text: string; color: string } | undefined> = {
  1: { text: 'Thích', color: '#3578e5' },
  2: { text: 'Yêu', color: '#f25268' },
  3: { text: 'Ngạc nhiên', color: '#f0ba15' },
  4: { text: 'Cười', color: '#f0ba15' },
  5: { text: 'Buồn', color: '#f0ba15' },
  6: { text: 'Tức giận', color: '#ff471a' },
  7: { text: 'Biết ơn', color: '#f7714b' },
};

export const nameOfReaction = (code: number) => words[code]?.text ?? '';

/** On dark ground the blue of a like can't be read. */
export function useReactionColor(code: number): string {
  const isLight = useTheme() === themePalettes.light;
  return code === 1 && !isLight ? '#8ab4f8' : (words[code]?.color ?? '');
}
