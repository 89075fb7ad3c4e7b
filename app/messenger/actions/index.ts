import * as uiApp2Actions from './uiApp2Actions';

export * from './messageStatus';
export * from './timeTurnOff';
export * from './user';
export const { removeItemListNotifyCation } = uiApp2Actions.ui;
