import { callApi, queryString } from '../../base/callApi';
import { settings } from '../../settings';

/** The programmes of a day. Without a single sign-on the sign-in of this client stands in. */
export const getSchedule = (date: string, token: string) =>
  callApi(`${settings.scheduleUrl}/api/ctkh/GetListCTKHByDB${queryString({ BeginDate: date, EndDate: date })}`, {
    headers: { 'Content-Type': 'application/x-www-form-urlencoded', Authorization: token },
  });
