import type { ReactNode } from 'react';

/** The root has a window of its own already, which the Escape key closes. */
export const HostModal = ({ children }: { children: ReactNode; onRequestClose: () => void }) => children;

/** Without screens of their own, those of a browser would have no height. */
export const inModal: { detachInactiveScreens?: boolean } = {};
