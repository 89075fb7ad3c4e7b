/*
 * Packs raw pixels into a PNG held in memory: rows are filtered and deflated, then wrapped with
 * the header and end mark in chunks that carry their own length and checksum.
 */
import { deflateSync } from 'node:zlib';

const SIGNATURE = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
const UP = 2;

/** Writes red, green, blue and alpha bytes as a PNG file. */
export function encodePng(width: number, height: number, pixels: Uint8ClampedArray): Buffer {
  const stride = width * 4;
  const rows = Buffer.alloc((stride + 1) * height);
  for (let y = 0; y < height; y++) {
    const row = y * (stride + 1);
    rows[row] = UP;
    // Each byte as its difference from the one above: smooth skies shrink to almost nothing.
    for (let x = 0; x < stride; x++) {
      const at = y * stride + x;
      // The buffer keeps the low eight bits: 10 under 200 gives -190, stored as 66, and a reader
      // gets back 200 + 66 = 266, which is 10 again.
      rows[row + 1 + x] = (pixels[at] ?? 0) - (y > 0 ? (pixels[at - stride] ?? 0) : 0);
    }
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 6, 0, 0, 0], 8);
  return Buffer.concat([
    SIGNATURE,
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

function chunk(type: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type, 'ascii'), data]);
  const size = Buffer.alloc(4);
  // The length counts the data alone, while the checksum covers the type too.
  size.writeUInt32BE(data.length);
  const check = Buffer.alloc(4);
  check.writeUInt32BE(crc(body));
  return Buffer.concat([size, body, check]);
}

const TABLE = Array.from({ length: 256 }, (_, byte) => {
  let value = byte;
  for (let bit = 0; bit < 8; bit++) value = value & 1 ? 0xedb88320 ^ (value >>> 1) : value >>> 1;
  return value >>> 0;
});

function crc(data: Buffer): number {
  let value = 0xffffffff;
  for (const byte of data) value = (TABLE[(value ^ byte) & 0xff] ?? 0) ^ (value >>> 8);
  // XOR can leave a negative number, which writeUInt32BE would refuse.
  return ~value >>> 0;
}
