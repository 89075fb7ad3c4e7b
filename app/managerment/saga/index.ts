export { getCalendarSagas } from './calendar';
export { getMapPointCitizenSaga, getMapPointSaga } from './mapPoints';
export { TranslationSaga } from './translation';
export { WeatherSaga } from './weather';
