export { watchSubscribeOnlineNotDispatch } from './presence';
export { UserSubscribeSaga } from './userSubscribe';
