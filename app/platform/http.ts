export interface HttpRequest {
  method: string;
  url: string;
  headers?: Record<string, string | undefined>;
  data?: string | FormData;
  onUploadProgress?: (sent: number, total: number) => void;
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

/** Without it a request over a dead network never ends. Forms are left alone: a long video may take its time. */
const TIMEOUT = 60_000;

/** Any answer resolves, whatever its status; only a request that got none rejects. */
export function sendRequest({ method, url, headers = {}, data, onUploadProgress }: HttpRequest): Promise<HttpAnswer> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open(method, url);
    for (const [name, value] of Object.entries(headers)) if (value !== undefined) request.setRequestHeader(name, value);
    if (!(data instanceof FormData)) request.timeout = TIMEOUT;
    // A listener makes a browser ask for permission before sending to another host, so only who wants it pays.
    if (onUploadProgress) request.upload.onprogress = ({ loaded, total }) => onUploadProgress(loaded, total);
    request.onload = () => resolve({
      status: request.status,
      statusText: request.statusText,
      headers: readHeaders(request.getAllResponseHeaders() ?? ''),
      body: request.responseText,
      responseURL: request.responseURL || url,
    });
    request.onerror = () => reject(new Error('Network Error'));
    request.ontimeout = () => reject(new Error('Timeout'));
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
