/** An urgent list marks its latest notices as graver than the rest; that isn't stored with them. */
const GRAVEST = 5;

export const severityOf = (place: number) =>
  place < GRAVEST ? { text: 'NGHIÊM TRỌNG', color: '#c62828' } : { text: 'KHÁ NGHIÊM TRỌNG', color: '#c2560c' };
