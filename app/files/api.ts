import { callApi, callApiUpload, type UploadAnswer } from '../base/callApi';
import { configServer, type UriInfo } from '../base/configServer';
import type { ApiResult, Id } from '../base/types';

const portOf = ({ port }: UriInfo) => (['', '443', '80'].includes(String(port)) ? '' : `:${port}`);
const schemeOf = ({ ssl }: UriInfo) => (ssl ? 'https' : 'http');

/** Asks the file service for a place for each file. */
export function getAddress(count: number): Promise<ApiResult<UploadAnswer>> {
  const service = configServer.UPLOAD_URI_INFO_DEFAULT();
  return callApiUpload({
    method: 'POST',
    url: `${schemeOf(service)}://${service.domain}${portOf(service)}/dir/assign`,
    params: { count: count || 1 },
    data: new FormData(),
  });
}

export function add(href: string, data: FormData, onPercent: (percent: number) => void): Promise<ApiResult<UploadAnswer>> {
  return callApiUpload({
    method: 'POST',
    url: href,
    data,
    onUploadProgress: (sent, total) => onPercent(total > 0 ? Math.round((sent * 100) / total) : 0),
  });
}

/** The main service deletes, at the port of the file service. */
export function remove(id: Id): Promise<ApiResult> {
  const service = configServer.UPLOAD_URI_INFO_DEFAULT();
  const { domain } = configServer.URI_INFO_DEFAULT();
  return callApi(`${schemeOf(service)}://${domain}${portOf(service)}/attachment/${encodeURIComponent(id)}`, { method: 'DELETE' });
}
