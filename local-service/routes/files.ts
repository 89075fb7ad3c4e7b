import type { MultipartFile, MultipartValue } from '@fastify/multipart';
import type { FastifyInstance } from 'fastify';
import { Refusal, type Route } from '../api';
import type { Files } from '../files';
import { sendPart } from '../sendPart';

const SHOWN = /^(image\/(png|jpe?g|gif|webp|bmp)|audio\/|video\/|application\/(aac|pdf)$)/;

/** Uploads: first a slot for each file, then the file itself as a form. */
export function fileRoutes(app: FastifyInstance, route: Route, files: Files): void {
  route('POST', '/dir/assign', ({ me, query }) => {
    const count = Math.min(Number(query.count) || 1, 100);
    const slots = Array.from({ length: count }, () => files.promise(me));
    return {
      upload: Object.fromEntries(slots.map((slot) => [slot.id, slot])),
      uploadIds: { itemIds: slots.map(({ id }) => id) },
    };
  });

  route('POST', '/dir/:id', async ({ me, params, body }) => {
    const { file, wt } = (body ?? {}) as { file?: MultipartFile; wt?: MultipartValue };
    const id = params.id ?? '';
    if (!file?.toBuffer) throw new Refusal(400, 'Thiếu tệp');
    if (!files.claim(id, me, wt?.value)) throw new Refusal(403, 'Không có chỗ này');
    const name = file.filename.split(/[/\\]/).at(-1) ?? '';
    const record = files.save(id, { name, mime: file.mimetype, bytes: await file.toBuffer(), ownerId: me });
    return { upload: { [id]: record } };
  });

  route('DELETE', '/attachment/:id', ({ me, params }) => {
    const file = files.get(params.id ?? '');
    if (file && file.ownerId !== me) throw new Refusal(403, 'Tệp của người khác');
    files.remove(params.id ?? '');
  });

  app.get<{ Params: { id: string }; Querystring: { dl?: string } }>('/files/:id', (request, reply) => {
    const file = files.get(request.params.id);
    if (!file) return reply.code(404).send();
    // A page among the uploads must not run under the client's own address.
    const shown = SHOWN.test(file.mime) && !request.query.dl;
    reply
      .header(
        'Content-Disposition',
        `${shown ? 'inline' : 'attachment'}; filename*=UTF-8''${encodeURIComponent(file.name)}`,
      )
      .header('X-Content-Type-Options', 'nosniff')
      .header('Cache-Control', 'private, max-age=86400')
      .type(file.mime);
    return sendPart(request, reply, file.bytes);
  });
}
