/** Others' pictures come from the web alone, so the gallery's have addresses there, which say what to draw. */
const address = (...parts: (string | number)[]) => `${location.origin}/drawn/${parts.join('/').replaceAll('#', '')}.svg`;

export const picture = (width: number, height: number, color: string) => address('landscape', width, height, color);
export const face = (skin: string, shirt: string) => address('face', skin, shirt);

const drawings: Record<string, (...parts: string[]) => string> = {
  landscape: (width, height, color) => `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    <svg viewBox="0 0 100 100" preserveAspectRatio="none"><rect width="100" height="100" fill="#${color}"/>
    <circle cx="70" cy="30" r="12" fill="#ffe082"/><path d="M0 100L35 40L60 75L75 60L100 100z" fill="#1b5e20"/></svg></svg>`,
  face: (skin, shirt) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48">
    <rect width="48" height="48" fill="#cfd8f5"/><circle cx="24" cy="19" r="9" fill="#${skin}"/>
    <path d="M6 48c0-12 8-17 18-17s18 5 18 17z" fill="#${shirt}"/></svg>`,
};

/** The drawing at an address of the page, if one is asked for. */
export function drawingAt(path: string): string | undefined {
  const [, kind = '', parts = ''] = /^\/drawn\/(\w+)\/(.*)\.svg$/.exec(path) ?? [];
  return drawings[kind]?.(...parts.split('/'));
}
