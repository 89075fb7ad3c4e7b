import { useSyncExternalStore } from 'react';
import { createHandlers } from '../handlers';

let isWaiting = false;
const followers = createHandlers<void>();

export function showWaiting(next: boolean) {
  isWaiting = next;
  followers.tell();
}

export const useWaiting = () => useSyncExternalStore(followers.add, () => isWaiting);
