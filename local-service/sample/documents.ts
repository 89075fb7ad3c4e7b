import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** A one-page PDF. Its built-in font has no Vietnamese marks, so the text goes without. */
export function writePdf(lines: string[]): Buffer {
  const text = lines.map((line) => `(${line.replace(/[()\\]/g, '\\$&')}) Tj T*`).join(' ');
  const content = `BT /F1 14 Tf 22 TL 60 780 Td ${text} ET`;
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Resources<</Font<</F1 5 0 R>>>>/Contents 4 0 R>>',
    `<</Length ${content.length}>>stream\n${content}\nendstream`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((body, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj${body}endobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  const end = `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}trailer<</Size ${size}/Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF`;
  return Buffer.from(file + end, 'latin1');
}

const RATE = 8000;

/** A short tune as a WAV file, in place of a voice. */
export function writeTune(notes: number[], secondsPerNote = 0.5): Buffer {
  const perNote = RATE * secondsPerNote;
  const sound = Buffer.alloc(notes.length * perNote * 2);
  notes.forEach((pitch, note) => {
    for (let step = 0; step < perNote; step++) {
      const fading = 1 - step / perNote;
      sound.writeInt16LE(Math.sin((step / RATE) * pitch * 2 * Math.PI) * fading * 12_000, (note * perNote + step) * 2);
    }
  });
  const header = Buffer.alloc(44);
  header.write('RIFF', 0);
  header.writeUInt32LE(36 + sound.length, 4);
  header.write('WAVEfmt ', 8);
  header.writeUInt32LE(16, 16);
  header.writeUInt16LE(1, 20);
  header.writeUInt16LE(1, 22);
  header.writeUInt32LE(RATE, 24);
  header.writeUInt32LE(RATE * 2, 28);
  header.writeUInt16LE(2, 32);
  header.writeUInt16LE(16, 34);
  header.write('data', 36);
  header.writeUInt32LE(sound.length, 40);
  return Buffer.concat([header, sound]);
}

/** Files that people in town send each other. */
export const documents: Record<string, { name: string; mime: string; bytes: Buffer }> = {
  pdf: {
    name: 'Bien-ban-giao-ban.pdf',
    mime: 'application/pdf',
    bytes: writePdf([
      'UBND THI XA BINH AN',
      '',
      'Bien ban giao ban',
      'Noi dung: tien do ve sinh, chieu sang, tiem chung.',
    ]),
  },
  text: {
    name: 'Ke-hoach-trong-cay.txt',
    mime: 'text/plain; charset=utf-8',
    bytes: Buffer.from('Kế hoạch trồng cây\n\n- Đường Hòa Bình: 40 cây\n- Công viên Hồ Sen: 25 cây\n'),
  },
  // Eight seconds along the river, with a tune.
  film: { name: 'Mot-vong-ho-sen.webm', mime: 'video/webm', bytes: readFileSync(join(__dirname, 'film.webm')) },
  // Clients know a voice message by this name.
  voice: { name: 'record', mime: 'audio/wav', bytes: writeTune([392, 440, 523, 440, 392, 330, 392]) },
};
