import { delay, race, take } from 'redux-saga/effects';
import { MQTT } from './mqttActions';

const MINUTE = 60_000;

/** Until another try is worth it. A connection that is back may have been so before anybody heard that a request was lost. */
export const untilReachable = () => race([take(MQTT.CONNECTED), delay(MINUTE)]);

/** The server knows this run's user and their company, and what an earlier run has left is in state. */
export const signInAccepted = () => ({ type: 'SIGN_IN_ACCEPTED' });

/** From then on that may go out. Before, it would be refused, and the program begin anew. */
export const SIGNED_IN = [MQTT.CONNECTED, signInAccepted().type];
