export { authReducer, meIdReducer } from './me';
export { configProfileReducer } from './configProfile';
export { currentReducer, currentCompanyReducer, currentRootReducer } from './current';
export { globalUiReducer } from './globalUi';
