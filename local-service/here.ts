/**
 * Stands for this service in stored addresses. Clients reach it by different names (this machine, another one on
 * the same network), so each is told the name that it used itself.
 */
export const HERE = 'http://here.invalid';

export const nameHere = (text: string, host: string | undefined) =>
  text.replaceAll(HERE, `http://${host ?? 'localhost'}`);
