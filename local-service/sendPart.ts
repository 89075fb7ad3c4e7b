import type { FastifyReply, FastifyRequest } from 'fastify';

/** Players ask for the part of a file that they are about to play. */
export function sendPart({ headers }: FastifyRequest, reply: FastifyReply, bytes: Buffer): FastifyReply {
  reply.header('Accept-Ranges', 'bytes');
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? [];
  const end = Math.min(Number(to || Infinity), bytes.length - 1);
  if (!from || Number(from) > end) return reply.send(bytes);
  return reply.code(206).header('Content-Range', `bytes ${from}-${end}/${bytes.length}`).send(bytes.subarray(Number(from), end + 1));
}
