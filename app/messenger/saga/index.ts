export { GetMessengerSaga } from './messenger';
export { timeTurnOffSaga } from './mutes';
