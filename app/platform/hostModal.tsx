import type { ReactNode } from 'react';
import { Modal } from 'react-native';

interface Props {
  children: ReactNode;
  onRequestClose: () => void;
}

/** Covers what the host shows below the root. */
export const HostModal = ({ children, onRequestClose }: Props): ReactNode => (
  <Modal visible onRequestClose={onRequestClose}>
    {children}
  </Modal>
);
