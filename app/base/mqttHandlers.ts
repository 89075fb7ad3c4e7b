import { logFailure } from './logFailure';
import type { MqttMessage } from './mqttActions';
import type { StoreAction } from './types';

export type MqttAction = StoreAction<MqttMessage>;
/** Takes a message by answering true; nobody else sees it then. */
type MqttHandler = (action: MqttAction) => boolean | void;

const handlers: Record<string, MqttHandler[]> = { PUT: [], PATCH: [], DELETE: [], POST: [], GET: [] };

export function registerHandler(method: string, handler: MqttHandler) {
  const list = Object.hasOwn(handlers, method) ? handlers[method] : undefined;
  if (!list) throw new Error(`mqttSaga::registerHandler ${method} unallow`);
  if (typeof handler !== 'function') throw new Error('mqttSaga::registerHandler handler not is function');
  list.push(handler);
}

export function isTaken(action: MqttAction): boolean {
  try {
    return (handlers[action.payload.method] ?? []).some((handler) => handler(action));
  } catch (error) {
    logFailure('real-time handler', error);
    return false;
  }
}
