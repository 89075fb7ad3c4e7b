/**
 * Finds the pixel size of PNG, GIF, JPEG and WebP images without decoding them: the opening bytes
 * pick the format, and a read past the end, here or in a helper, ends in undefined.
 */
interface Size {
  width: number;
  height: number;
}

/** Reads an image's size from its own header; nothing for other files. */
export function measureImage(file: Buffer): Size | undefined {
  try {
    if (file.readUInt32BE(0) === 0x89504e47) return { width: file.readUInt32BE(16), height: file.readUInt32BE(20) };
    if (file.toString('latin1', 0, 3) === 'GIF') return { width: file.readUInt16LE(6), height: file.readUInt16LE(8) };
    if (file.readUInt16BE(0) === 0xffd8) return measureJpeg(file);
    if (file.toString('latin1', 8, 12) === 'WEBP') return measureWebp(file);
  } catch (error) {
    // A header that ends too early belongs to no image.
    if (!(error instanceof RangeError)) throw error;
  }
  return undefined;
}

function measureJpeg(file: Buffer): Size | undefined {
  let at = 2;
  while (at < file.length) {
    const marker = file.readUInt8(at + 1);
    const isFrame = marker >= 0xc0 && marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker);
    if (isFrame) return { height: file.readUInt16BE(at + 5), width: file.readUInt16BE(at + 7) };
    // A segment's length counts its own two bytes but not the two of the marker, so a length of 16
    // at 2 leads on to 20.
    at += 2 + file.readUInt16BE(at + 2);
  }
  return undefined;
}

function measureWebp(file: Buffer): Size | undefined {
  const form = file.toString('latin1', 12, 16);
  if (form === 'VP8 ') return { width: file.readUInt16LE(26) & 0x3fff, height: file.readUInt16LE(28) & 0x3fff };
  if (form === 'VP8X') return { width: file.readUIntLE(24, 3) + 1, height: file.readUIntLE(27, 3) + 1 };
  if (form !== 'VP8L') return undefined;
  // Two 14-bit numbers lie packed here, each one less than the real size: 99 stands for 100
  // pixels.
  const bits = file.readUInt32LE(21);
  return { width: (bits & 0x3fff) + 1, height: ((bits >>> 14) & 0x3fff) + 1 };
}
