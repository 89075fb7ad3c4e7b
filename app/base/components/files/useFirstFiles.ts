import type { ReactNode } from 'react';
import { useBeginning } from '../lists/ShowMore';

const AT_ONCE = 50;

/** The files that are drawn at first, and the button that adds more. */
export function useFirstFiles<File>(files: File[], color?: string): [File[], ReactNode] {
  const [length, more] = useBeginning(files.length, AT_ONCE, color);
  return [files.slice(0, length), more];
}
