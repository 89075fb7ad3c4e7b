import { useEffect, type ComponentType } from 'react';
import { watchSubscribeOnlineNotDispatch } from '../../../organisation/saga/watchedPresence';
import type { Id } from '../../types';

interface SubscribeOnlineProps {
  userId?: Id;
  showOnline?: boolean;
}

/** Keeps a user's presence up to date for as long as a view shows it. */
export function useSubscribeOnline({ userId = '', showOnline = true }: SubscribeOnlineProps) {
  useEffect(() => {
    if (!userId || !showOnline) return;
    watchSubscribeOnlineNotDispatch(userId, 'mount');
    return () => watchSubscribeOnlineNotDispatch(userId, 'unmount');
  }, [userId, showOnline]);
}

export function decorateSubscribeOnline<Props extends object>(View: ComponentType<Props>) {
  return function SubscribeOnline(props: Props & SubscribeOnlineProps) {
    useSubscribeOnline(props);
    return <View {...props} />;
  };
}
