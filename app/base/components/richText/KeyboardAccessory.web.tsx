import type { ReactNode } from 'react';

export const KeyboardRoot = ({ children }: { children: ReactNode }) => children;

/** Browsers keep the page above their keyboard by themselves. */
export { KeyboardPanel as KeyboardAccessory } from './KeyboardPanel';
