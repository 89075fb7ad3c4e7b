/** Puts still WebP pictures of one size together to one that moves, for ever. Times are in milliseconds. */
export function animate(frames, width, height) {
  // The format stores sizes less one. The same six bytes serve the canvas and each frame, so every
  // picture has to fill it.
  const size = Buffer.concat([uint24(width - 1), uint24(height - 1)]);
  const ANIMATED_WITH_ALPHA = 0x12;
  // The order is the format's: VP8X, ANIM, then the frames. The zeros in ANIM include the loop
  // count, where 0 means endless.
  const chunks = [
    chunk('VP8X', Buffer.concat([Buffer.from([ANIMATED_WITH_ALPHA, 0, 0, 0]), size])),
    chunk('ANIM', Buffer.alloc(6)),
    ...frames.map(({ picture, time }) => {
      // No blending: each frame replaces the one before.
      const head = Buffer.concat([uint24(0), uint24(0), size, uint24(time), Buffer.from([2])]);
      return chunk('ANMF', Buffer.concat([head, ...imageChunks(picture)]));
    }),
  ];
  const body = Buffer.concat([Buffer.from('WEBP'), ...chunks]);
  return Buffer.concat([Buffer.from('RIFF'), uint32(body.length), body]);
}

function* imageChunks(picture) {
  // Starts after RIFF, length and WEBP. A chunk of 5 bytes at 12 ends at 25, and the next starts
  // at 26.
  for (let start = 12; start < picture.length; ) {
    const end = start + 8 + picture.readUInt32LE(start + 4);
    const padded = end + (end % 2);
    if (['ALPH', 'VP8 ', 'VP8L'].includes(picture.toString('latin1', start, start + 4))) yield picture.subarray(start, padded);
    start = padded;
  }
}

/**
 * The length leaves out the padding byte that follows odd data.
 */
const chunk = (name, data) => Buffer.concat([Buffer.from(name), uint32(data.length), data, Buffer.alloc(data.length % 2)]);

function uint32(value) {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32LE(value);
  return bytes;
}
const uint24 = (value) => uint32(value).subarray(0, 3);
