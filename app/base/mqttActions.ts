import { createActionNoAppID } from './actions';
import { toPersistent } from './persistent';
import type { ActionCondition } from './types';

export const MQTT = {
  MESSAGE_ARRIVED: 'MQTT_MESSAGE_ARRIVED',
  CONNECTED: 'MQTT_CONNECTED',
  DISCONNECTED: 'MQTT_DISCONNECTED',
};

/** What happened to an object (no child) or to its link with another. */
export interface MqttMessage {
  method: 'POST' | 'PUT' | 'DELETE' | 'PATCH' | 'GET';
  parentType: string;
  parentId: string;
  edgeType: string;
  childType?: string;
  childId?: string;
  /** A normalised payload, or the changed fields of one object. */
  body?: unknown;
  /** Topic that the message came on, under two names. */
  destinationName: string;
  topic: string;
  qos: number;
}

export const arrived = (message: MqttMessage, condition?: ActionCondition, converts = true) =>
  createActionNoAppID(
    MQTT.MESSAGE_ARRIVED,
    converts && message.body ? { ...message, body: toPersistent(message.body) } : message,
    null,
    condition,
  );

export const connected = (event: unknown, condition?: ActionCondition) =>
  createActionNoAppID(MQTT.CONNECTED, event, null, condition);

export const disconnected = (error: unknown, condition?: ActionCondition) =>
  createActionNoAppID(MQTT.DISCONNECTED, error, null, condition);

const isOfType = (type: string) => (action: { type: string }) => action.type === type;
export const isMqttAction = isOfType(MQTT.MESSAGE_ARRIVED);
export const isMqttConnectedAction = isOfType(MQTT.CONNECTED);
export const isMqttDisconnectedAction = isOfType(MQTT.DISCONNECTED);
