export { notBuilt as getgetAppCDSaga } from '../base/notBuilt';
