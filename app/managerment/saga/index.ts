export { AnswerSaga } from './answers';
export { getCalendarSagas } from './calendar';
export { getMapPointCitizenSaga, getMapPointSaga } from './mapPoints';
