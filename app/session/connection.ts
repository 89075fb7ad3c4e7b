import type { MqttClient } from '../platform/mqttClient';

/** The one real-time connection of the process, once there is one. */
export let clientMqtt: MqttClient | null = null;

export function keepMqttClient(client: MqttClient) {
  clientMqtt = client;
}

/** Disconnects for good; the next sign-in starts a new program anyway. */
export function removeMqttClient() {
  clientMqtt?.remove();
  clientMqtt = null;
}

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

export function newMqttClientId(meId: string, infix = ''): string {
  const draw = () => ALPHABET[Math.floor(Math.random() * ALPHABET.length)];
  return `${meId}_${infix}${Array.from({ length: 5 }, draw).join('')}`;
}
