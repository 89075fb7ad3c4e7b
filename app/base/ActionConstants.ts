import type { ModifyStateType } from './types';

/** Write the payload into state, then send it. */
export const MODIFY_STATE_BEFORE = 'MODIFY_STATE_BEFORE';
/** Send first; on success write what was sent. */
export const MODIFY_STATE_AFTER = 'MODIFY_STATE_AFTER';
export const MODIFY_STATE_ONLY = 'MODIFY_STATE_ONLY';
export const FETCH_SERVER_ONLY = 'FETCH_SERVER_ONLY';

export const MODIFY_STATE_TYPE_DEFAULT: ModifyStateType = MODIFY_STATE_AFTER;
export const MODIFY_STATE_TYPES: ModifyStateType[] = [
  MODIFY_STATE_BEFORE,
  MODIFY_STATE_AFTER,
  MODIFY_STATE_ONLY,
  FETCH_SERVER_ONLY,
];

/** Whether state changes without waiting for the server. */
export const writesFirst = (type: ModifyStateType | undefined) => type === MODIFY_STATE_BEFORE || type === MODIFY_STATE_ONLY;

/** Reads the mode of an intent; `saga` names who refuses a value that is none. */
export function modifyStateTypeOf(value: ModifyStateType | undefined, saga: string): ModifyStateType {
  const type = value ?? MODIFY_STATE_TYPE_DEFAULT;
  if (!MODIFY_STATE_TYPES.includes(type)) {
    throw new Error(`${saga}::modifyStateType su dung cac gia tri import from base/ActionConstants`);
  }
  return type;
}
