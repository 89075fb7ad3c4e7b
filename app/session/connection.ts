import type { MqttClient } from '../platform/mqttClient';

/** The one real-time connection of the process, once there is one. */
export let clientMqtt: MqttClient | null = null;

/** Changes when the client is removed, so that one that is still loading then can tell that nobody wants it any more. */
let generation = 0;

/** The function that it returns takes the client once that has loaded, or says that it came too late. */
export function expectMqttClient() {
  const expected = generation;
  return (client: MqttClient) => {
    if (expected !== generation) return false;
    clientMqtt = client;
    return true;
  };
}

/** Disconnects for good; who signs in next gets a client of their own. */
export function removeMqttClient() {
  generation += 1;
  clientMqtt?.remove();
  clientMqtt = null;
}

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

export function newMqttClientId(meId: string, infix = ''): string {
  const draw = () => ALPHABET[Math.floor(Math.random() * ALPHABET.length)];
  return `${meId}_${infix}${Array.from({ length: 5 }, draw).join('')}`;
}
