export {
  notBuilt as getCalendarSagas,
  notBuilt as getMapPointCitizenSaga,
  notBuilt as getMapPointSaga,
} from '../../base/notBuilt';
export { WeatherSaga } from './weather';
