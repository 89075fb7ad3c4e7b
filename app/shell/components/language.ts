import type { RootState } from '../../base/types';
import type { AppLocale } from './translationMessages';

/** The practice feature fills this root key; the locale lives there as well. */
export const managementCurrent = 'currentManagement';

export const getLanguage = (state: RootState) => state.getIn([managementCurrent, 'language']) as AppLocale;
export const getPerson = (state: RootState): unknown => state.getIn([managementCurrent, 'person']);
