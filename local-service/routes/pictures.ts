/*
 * Serves PNG pictures that are drawn on first request and then kept in memory. The routes only
 * work out a name and a way to draw; send looks the name up, draws if needed, and answers. Widths
 * of faces and photos are rounded by widthFor first, so that nearby sizes share one drawing.
 */
import type { FastifyInstance, FastifyReply } from 'fastify';
import { drawFace, drawSilhouette } from '../pictures/face';
import { drawIcon, drawSign } from '../pictures/icon';
import { drawNight, drawScenery } from '../pictures/scenery';
import { neighbours, people } from '../sample/people';

type Query = { Querystring: { width?: string; dl?: string } };

/**
 * Both the distance between two widths and the smallest width that is drawn, unless the full size
 * is smaller still.
 */
const STEP = 120;

/** Everything that the sample data shows is drawn here, once for each size asked for. */
export function pictureRoutes(app: FastifyInstance): void {
  // Nothing is ever removed. A name must therefore hold whatever changes the picture, such as
  // kind, id and size, or one picture would be served for another.
  const drawn = new Map<string, Buffer>();
  const send = (reply: FastifyReply, name: string, draw: () => Buffer | undefined, download?: string) => {
    const picture = drawn.get(name) ?? draw();
    // Leaving before the set keeps a failed drawing out of the map, so an unknown name is tried
    // again next time.
    if (!picture) return reply.code(404).send();
    drawn.set(name, picture);
    if (download) reply.header('Content-Disposition', 'attachment');
    return reply.header('Cache-Control', 'public, max-age=86400').type('image/png').send(picture);
  };

  app.get<Query & { Params: { id: string } }>('/pictures/faces/:id.png', ({ params: { id }, query }, reply) => {
    const size = widthFor(query.width, 480);
    // An unknown id leaves person undefined, the drawing then yields nothing, and send answers
    // 404.
    const person = [...people, ...neighbours].find((one) => one.id === id);
    return send(
      reply,
      `face ${id} ${size}`,
      () => person && drawFace({ female: person.female, seed: Number(id) }, size),
      query.dl,
    );
  });

  // Photos name their full size, which also tells how wide they are for their height.
  app.get<Query & { Params: { seed: string; full: string } }>('/pictures/photos/:seed/:full', (request, reply) => {
    const { seed, full } = request.params;
    // parseInt reads 1200x800.png as 1200 and 800, ignoring the ending. A missing side becomes 0
    // and an unreadable one NaN; both fail the test below, which is why it is written as a
    // negation.
    const [fullWidth = 0, fullHeight = 0] = full.split('x').map((side) => parseInt(side));
    if (!(fullWidth > 0 && fullWidth <= 2000 && fullHeight > 0 && fullHeight <= 2000)) return reply.code(404).send();
    const width = widthFor(request.query.width, fullWidth);
    // Keeps the proportions: a photo of 1200 by 800 asked for at 500 gets the width 600 and so the
    // height 400.
    const height = Math.round((width / fullWidth) * fullHeight);
    return send(
      reply,
      `photo ${seed} ${width}x${height}`,
      () => drawScenery(Number(seed) || 1, width, height),
      request.query.dl,
    );
  });

  app.get<{ Params: { name: string } }>('/pictures/icons/:name.png', ({ params: { name } }, reply) =>
    send(reply, `icon ${name}`, () => drawIcon(name, 240)),
  );
  app.get<{ Params: { name: string } }>('/pictures/signs/:name.png', ({ params: { name } }, reply) =>
    send(reply, `sign ${name}`, () => drawSign(name, 120)),
  );
  app.get('/pictures/avatar.png', (_request, reply) => send(reply, 'avatar', () => drawSilhouette(240)));
  app.get('/pictures/background.png', (_request, reply) => send(reply, 'background', () => drawNight(720, 1280)));
}

/** At least what is asked for, in steps, so that a resized window doesn't draw everything anew. */
function widthFor(asked: string | undefined, full: number): number {
  // A missing, unreadable or zero width means the full size.
  const width = Math.ceil((Number(asked) || full) / STEP) * STEP;
  // The full size has the last word: with 480 as full, 130 becomes 240, 10 becomes 120, and 1000
  // stays at 480.
  return Math.min(full, Math.max(STEP, width));
}
