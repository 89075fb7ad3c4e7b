import type { Action } from 'redux';
import type { ResultAction, StoreAction } from './types';

/** Recognises the results of a kind of request by the tag that its intents carry. */
export function resultOf(type: string, actionKey: string, fits: (intent: StoreAction) => boolean = () => true) {
  return (action: Action): boolean => {
    const intent = action.type === type ? (action as ResultAction).original : undefined;
    return intent?.condition?.actionKey === actionKey && fits(intent);
  };
}
