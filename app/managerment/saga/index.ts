export {
  notBuilt as getCalendarSagas,
  notBuilt as getMapPointCitizenSaga,
  notBuilt as getMapPointSaga,
} from '../../base/notBuilt';
export { TranslationSaga } from './translation';
export { WeatherSaga } from './weather';
