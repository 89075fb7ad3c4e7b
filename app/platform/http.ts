import { awaitSilence } from './silence';

export interface HttpRequest {
  method: string;
  url: string;
  headers?: Record<string, string | undefined>;
  data?: string | FormData;
  onUploadProgress?: (sent: number, total: number) => void;
  /** In milliseconds. Gives up once nothing has gone out or come in for so long: a dead line never says that it is dead. */
  patience?: number;
}

export interface HttpAnswer {
  status: number;
  statusText: string;
  /** Names in lower case. */
  headers: Record<string, string>;
  body: string;
  /** Where the answer came from, after any redirects. */
  responseURL: string;
}

/** Any answer resolves, whatever its status; only a request that got none rejects. */
export function sendRequest({ method, url, headers = {}, data, onUploadProgress, patience = 60_000 }: HttpRequest): Promise<HttpAnswer> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open(method, url);
    for (const [name, value] of Object.entries(headers)) if (value !== undefined) request.setRequestHeader(name, value);
    const silence = awaitSilence(patience, () => {
      reject(new Error('Timeout'));
      request.abort();
    });
    request.onprogress = silence.moved;
    request.onloadend = silence.end;
    // With an upload listener, browsers first ask another host for permission. With `Authorization` they do so anyway.
    if (onUploadProgress || headers.Authorization) {
      request.upload.onprogress = ({ loaded, total }) => {
        silence.moved();
        onUploadProgress?.(loaded, total);
      };
    }
    request.onload = () => resolve({
      status: request.status,
      statusText: request.statusText,
      headers: readHeaders(request.getAllResponseHeaders() ?? ''),
      body: request.responseText,
      responseURL: request.responseURL || url,
    });
    request.onerror = () => reject(new Error('Network Error'));
    request.onabort = () => reject(new Error('Request aborted'));
    request.send(data);
  });
}

function readHeaders(text: string) {
  const lines = text.split(/\r?\n/).filter((line) => line.includes(':'));
  return Object.fromEntries(lines.map((line) => {
    const colon = line.indexOf(':');
    return [line.slice(0, colon).trim().toLowerCase(), line.slice(colon + 1).trim()];
  }));
}
