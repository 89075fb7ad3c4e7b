import type { Place } from '../citizen/types';

/** Who reports something, as they say themselves. */
export interface Reporter {
  userName: string;
  phone: string;
  email: string;
}

/** The `extend` of a report. The servers add to it what becomes of the report, and know it by these names. */
export const writeReportExtend = ({ userName, phone, email }: Reporter, place?: Place): string =>
  JSON.stringify({
    userName,
    phone,
    email,
    address: place?.address || 'Không có',
    latitude: place?.latitude ?? 0,
    longtitude: place?.longitude ?? 0,
  });
