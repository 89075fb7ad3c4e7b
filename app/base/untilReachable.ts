import { delay, race, take } from 'redux-saga/effects';
import { MQTT } from './mqttActions';

const MINUTE = 60_000;

/** Until another try is worth it. A connection that is back may have been so before anybody heard that a request was lost. */
export const untilReachable = () => race([take(MQTT.CONNECTED), delay(MINUTE)]);
