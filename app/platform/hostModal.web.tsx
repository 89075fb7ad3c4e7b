import type { ReactNode } from 'react';

/** The root has a window of its own already, which the Escape key closes. */
export const HostModal = ({ children }: { children: ReactNode; onRequestClose: () => void }) => children;
