import type { HttpAnswer, HttpRequest } from './http';

export type { HttpAnswer, HttpRequest } from './http';

export async function sendRequest({ method, url, headers = {}, data, onUploadProgress }: HttpRequest): Promise<HttpAnswer> {
  const given = Object.entries(headers).filter((header): header is [string, string] => header[1] !== undefined);
  const response = await fetch(url, {
    method,
    headers: given,
    body: method === 'GET' || method === 'HEAD' ? undefined : data,
  }).catch(() => { throw new Error('Network Error'); });
  // Node tells nothing on the way; what was sent is known once there is an answer.
  if (onUploadProgress && data !== undefined) {
    const size = (await new Response(data).arrayBuffer()).byteLength;
    onUploadProgress(size, size);
  }
  return {
    status: response.status,
    statusText: response.statusText,
    headers: Object.fromEntries(response.headers),
    body: await response.text(),
    responseURL: response.url,
  };
}
