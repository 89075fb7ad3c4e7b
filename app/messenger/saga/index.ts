export { GetMessengerSaga } from './messenger';
export { watchSubscribeOnlineNotDispatch } from './presence';
export { UserSubscribeSaga } from './userSubscribe';
