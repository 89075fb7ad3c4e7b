import * as uiApp2Actions from './uiApp2Actions';

export * from './messageStatus';
export * from './timeTurnOff';
export { uiApp2Actions };
export const { removeItemListNotifyCation } = uiApp2Actions.ui;
export * from './entities';
export * from './messageListState';
export * from './tags';
export * as uiAppActions from './uiAppActions';
export * from './appTypes';
export * from './messageUI';
export * from './payloads';
export * from './results';
export * from './threadUINew';
