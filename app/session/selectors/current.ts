import type { List } from 'immutable';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';
import type { StatusApp } from '../actions/current';

const DEFAULT_COLOR = '#3f51b5';

const read =
  <Value>(...path: string[]) =>
  (state: RootState) =>
    state.getIn([stateKeys.current, ...path]) as Value;

/** Empty until a company is chosen. */
export const getCompanyId = read<Id>('companyId');
export const getTheme = read<string>('theme');
export const getColorTheme = (state: RootState) =>
  (state.getIn([stateKeys.current, 'colorTheme', getCompanyId(state), 'color']) as string | undefined) || DEFAULT_COLOR;
/** For titles and signs: the company's colour, which can't be read on dark ground. */
export const getHeadingColor = (state: RootState) => (getTheme(state) === 'light' ? getColorTheme(state) : '#fff');

export const getStatusApp = read<StatusApp>('statusApp');
export const getNetInfo = read<boolean | undefined>('netInfo');
export const getStatusInternet = read<boolean | undefined>('statusInternet');
/** Both the phone's network and the real-time channel are there. */
export const getStatusService = (state: RootState) => Boolean(getNetInfo(state) && getStatusInternet(state));
export const getStatusConnect = read<boolean | undefined>('statusConnect');

export const getHeightApp = read<number | undefined>('window', 'height');
export const getWidthApp = read<number | undefined>('window', 'width');
export const getHeightKeyBoard = read<number | undefined>('heightKeyBoard');

export const getTabFocus = read<string>('tabFocus');
export const getTabFocusTablet = read<string>('tabFocusTablet');
export const getAppState = read<string>('appState');
export const getStatusToken = read<string | undefined>('statusToken');
export const getTokenTolm = read<string>('tokentolm');
export const getTokenSSO = read<string>('tokenSSO');

export const getListThreadUnRead = read<List<Id>>('listThreadUnRead');
export const getGroupIdSelected = read<Id | undefined>('groupIdSelected');
export const getDirectIdSelected = read<Id | undefined>('directIdSelected');
export const getAppIdSelected = read<Id | undefined>('appIdSelected');
export const getSearchKeyWebAppSelected = read<string | undefined>('searchKeyWebAppSelected');
/** Entries that could not be loaded. */
export const getEntryError = read<List<Id>>('listEntryError');
export const getAppActiveIds = read<List<Id> | undefined>('appActiveIds');
export const getAllAppActiveIds = read<List<Id> | undefined>('allAppActiveIds');
export const getUserKeltOni = (state: RootState, id: Id) =>
  state.getIn([stateKeys.current, 'UserKeltOni', id]) as PersistentMap | undefined;
