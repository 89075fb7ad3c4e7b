import type { HttpAnswer, HttpRequest } from './http';
import { awaitSilence } from './silence';

export type { HttpAnswer, HttpRequest } from './http';

const PART = 65_536;

export async function sendRequest({
  method, url, headers = {}, data, onUploadProgress, patience = 60_000,
}: HttpRequest): Promise<HttpAnswer> {
  const given = Object.entries(headers).filter((header): header is [string, string] => header[1] !== undefined);
  const request = new Request(url, { method, headers: given, body: method === 'GET' || method === 'HEAD' ? undefined : data });
  const body = new Uint8Array(await request.arrayBuffer());
  const giveUp = new AbortController();
  const silence = awaitSilence(patience, () => giveUp.abort(new Error('Timeout')));
  /** The next part is only asked for when the line has taken the one before. */
  async function* inParts() {
    for (let sent = 0; sent < body.length; sent += PART) {
      yield body.subarray(sent, sent + PART);
      silence.moved();
      onUploadProgress?.(Math.min(sent + PART, body.length), body.length);
    }
  }
  const arriving = new TransformStream({
    transform(part, out) {
      silence.moved();
      out.enqueue(part);
    },
  });
  try {
    const response = await fetch(url, {
      method,
      headers: request.headers,
      body: body.length > 0 ? inParts() : undefined,
      duplex: 'half',
      signal: giveUp.signal,
    } as RequestInit);
    return {
      status: response.status,
      statusText: response.statusText,
      headers: Object.fromEntries(response.headers),
      body: await new Response(response.body?.pipeThrough(arriving)).text(),
      responseURL: response.url,
    };
  } catch {
    throw giveUp.signal.aborted ? giveUp.signal.reason : new Error('Network Error');
  } finally {
    silence.end();
  }
}
