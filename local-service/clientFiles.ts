import { readFile, stat } from 'node:fs/promises';
import { extname, join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import type { FastifyReply, FastifyRequest } from 'fastify';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
  '.mp3': 'audio/mpeg',
  '.wav': 'audio/wav',
};
const SHRINKS = new Set(['.html', '.js', '.css', '.json', '.svg', '.ttf', '.wasm']);
/** Such an address never gets another file: it names its version. */
const VERSIONED = /[-.][0-9a-f]{8,}\.|\?/;

const encodings = {
  br: (bytes: Buffer) => promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } }),
  gzip: promisify(gzip),
};

/** One process may start many services. */
const allPacked = new Map<string, Promise<Buffer>>();

/** The bundled client's files, each compressed once until it changes. */
export class ClientFiles {
  constructor(private readonly folder: string) {}

  readIndex(): Promise<string | undefined> {
    return readFile(join(this.folder, 'index.html'), 'utf8').catch(() => undefined);
  }

  /** Sends the file that the path names; false when there is none. */
  async send(path: string, request: FastifyRequest, reply: FastifyReply): Promise<boolean> {
    const file = resolve(this.folder, `.${decodeURIComponent(path)}`);
    if (!file.startsWith(resolve(this.folder) + sep)) return false;
    const found = await stat(file).catch(() => undefined);
    if (!found?.isFile()) return false;

    const type = extname(file).toLowerCase();
    const accepted = String(request.headers['accept-encoding'] ?? '');
    const encoding = SHRINKS.has(type) ? (['br', 'gzip'] as const).find((name) => accepted.includes(name)) : undefined;
    reply
      .type(TYPES[type] ?? 'application/octet-stream')
      .header('Cache-Control', VERSIONED.test(request.url) ? 'public, max-age=31536000, immutable' : 'no-cache')
      .header('Vary', 'Accept-Encoding');
    if (!encoding) {
      reply.send(await readFile(file));
      return true;
    }
    const name = `${encoding} ${file} ${found.mtimeMs}`;
    const packed = allPacked.get(name) ?? readFile(file).then(encodings[encoding]);
    allPacked.set(name, packed);
    reply.header('Content-Encoding', encoding).send(await packed);
    return true;
  }
}
