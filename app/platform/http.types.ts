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
