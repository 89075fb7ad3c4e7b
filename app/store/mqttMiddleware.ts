import type { Dispatch, Middleware } from 'redux';
import { MQTT_URI_INFO_DEFAULT } from '../base/configServer';
import { logFailure } from '../base/logFailure';
import { isRecord } from '../base/persistent';
import { getStorageItems, storage } from '../base/storage';
import { onHostEvent } from '../platform/hostEvents';
import { log } from '../platform/log';
import { createMqttClient, type MqttClient } from '../platform/mqttClient';
import { settings } from '../settings';
import { PORT_MQTT } from '../settings/editions';
import { updateRouterTab } from '../shell/actions';
import { arrived, connected, disconnected, type MqttMessage } from './mqttActions';

/** The one real-time connection of the process, once there is one. */
export let clientMqtt: MqttClient | null = null;

/** Changes when the client is removed, so that one that is still loading then can tell that nobody wants it any more. */
let generation = 0;

/** Disconnects for good; who signs in next gets a client of their own. */
export function removeMqttClient() {
  generation += 1;
  clientMqtt?.remove();
  clientMqtt = null;
}

/**
 * Opens the connection when sign-in says that user and token are ready, and tells the store what it brings. What came
 * before an earlier run's state is back would be taken for all there is.
 */
export const mqttMiddleware = (untilRestored: () => Promise<void>): Middleware => {
  let creation: Promise<void> | undefined;
  return ({ dispatch }) =>
    (next) =>
    (action) => {
      if ((action as { type: string }).type !== 'IS_READY_FOR_MQTT_CONNECT') return next(action);
      if (!creation) {
        onHostEvent('eventA', (tab) => dispatch(updateRouterTab(tab === 'Messenger' ? 'Messenger' : 'NewFeed')));
      }
      creation = (creation ?? untilRestored()).then(async () => {
        if (!clientMqtt) await openClient(dispatch).catch((error: unknown) => logFailure('real-time client', error));
      });
      return undefined;
    };
};

async function openClient(dispatch: Dispatch) {
  const wanted = generation;
  const { token, meId, mqttClientId } = await getStorageItems('token', 'meId', 'mqttClientId');
  if (!token || !meId) return;
  const clientId = mqttClientId || newMqttClientId(meId);
  if (!mqttClientId) void storage.set('mqttClientId', clientId);
  const client = await createMqttClient({
    uri: `${settings.services.mqtt.scheme}://${MQTT_URI_INFO_DEFAULT.domain}:${PORT_MQTT}`,
    clientId,
    auth: true,
    user: meId,
    pass: async () => (await storage.get('token')) ?? '',
  });
  if (wanted !== generation) return;
  clientMqtt = client;
  client.on('connect', (event) => dispatch(connected(event)));
  client.on('error', (error) => dispatch(disconnected(error)));
  client.on('message', (event) => receive(event, dispatch));
  client.connect();
}

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

export function newMqttClientId(meId: string, infix = ''): string {
  const draw = () => ALPHABET[Math.floor(Math.random() * ALPHABET.length)];
  return `${meId}_${infix}${Array.from({ length: 5 }, draw).join('')}`;
}

/** One message, or several at once; a bad one doesn't take the others with it. */
function receive({ data, topic, qos }: { data: string; topic: string; qos: number }, dispatch: Dispatch) {
  let content: unknown;
  try {
    content = JSON.parse(data);
  } catch {
    log.warn('Real-time message that is no JSON', { topic, length: data.length });
    return;
  }
  for (const message of Array.isArray(content) ? content : [content]) {
    if (!isRecord(message)) continue;
    try {
      dispatch(arrived({ ...message, destinationName: topic, topic, qos } as unknown as MqttMessage));
    } catch (error) {
      logFailure('real-time message', error);
    }
  }
}
