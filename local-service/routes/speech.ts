/*
 * Turns text into sound and serves it as WAV, in two ways. For an article, the request for the
 * sound starts the work and waits for it. The speech server instead starts on a POST, returns two
 * addresses, and lets the client ask for the status until the sound can be fetched. Each way has
 * its own Speeches, so their ids never meet.
 */
import type { FastifyInstance } from 'fastify';
import { Refusal, type Route } from '../api';
import { HERE } from '../here';
import { sendPart } from '../sendPart';
import { Speeches } from '../speech';
import type { Store } from '../store';

/** The spoken versions of articles, each made when somebody first listens. */
export function articleSpeechRoutes(app: FastifyInstance, store: Store): void {
  const speeches = new Speeches();
  app.get<{ Params: { id: string } }>('/speech/:id.wav', async (request, reply) => {
    const { id } = request.params;
    const { audio, title, description, htmlContent } = store.get('HomeEntry', id)?.data ?? {};
    if (!audio) return reply.code(404).send();
    // Tags give way to spaces, not to nothing, so that words on either side of one don't run
    // together.
    const text = `${title}. ${description} ${htmlContent}`.replace(/<[^>]*>/g, ' ');
    // Asking before beginning lets a second listener wait for the sound already under way.
    const { sound } = speeches.get(id) ?? speeches.begin(id, text);
    return sendPart(request, reply.type('audio/wav'), await sound);
  });
}

/** The organisation's own speech server: it tells at once where the sound will be, and later that it is there. */
export function speechServerRoutes(app: FastifyInstance, route: Route, store: Store): void {
  const speeches = new Speeches();
  const open = { open: true };
  route('POST', '/api/tts/main', ({ body }) => {
    const id = store.newId();
    // Deliberately not awaited: the answer leaves while the sound is still being made.
    speeches.begin(id, String(body?.text ?? ''));
    return { link_audio: `${HERE}/api/tts/${id}.wav`, status_audio: `${HERE}/api/tts/${id}/status` };
  }, open);
  route('GET', '/api/tts/:id/status', ({ params }) => {
    const speech = speeches.get(params.id ?? '');
    if (!speech) throw new Refusal(404, 'Nothing was spoken here');
    return { status: speech.isReady ? 'exists' : 'processing' };
  }, open);
  app.get<{ Params: { id: string } }>('/api/tts/:id.wav', async (request, reply) => {
    const speech = speeches.get(request.params.id);
    // An unfinished speech gets the same 404 as an unknown one, so this request never waits for
    // the making.
    return speech?.isReady ? sendPart(request, reply.type('audio/wav'), await speech.sound) : reply.code(404).send();
  });
}
