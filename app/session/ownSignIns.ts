import type { ApiResult } from '../base/types';

/** How many screens are open where people sign in themselves, and how many there have been. */
let open = 0;
let begun = 0;

/** The function that it returns is called once they have left. */
export function beginOwnSignIn() {
  open += 1;
  begun += 1;
  return () => void (open -= 1);
}

/** Nobody else gets in meanwhile: the client would begin anew for whoever signs in, without what they came to share. */
export async function unlessOwnSignIn(signIn: () => Promise<ApiResult>): Promise<ApiResult> {
  const before = begun;
  const result = open === 0 && (await signIn());
  if (result && begun === before) return result;
  return { error: Object.assign(new Error('Somebody is signing in themselves'), { isFinal: true }) };
}
