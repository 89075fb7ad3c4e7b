type Load = (path: string) => Promise<void>;

/**
 * The bundler's loader takes whatever comes for a script, such as half of it or the page of a network that wants a sign-in, and never
 * asks for it again. It is called only for what the program lacks: whoever calls a second time got something else.
 */
export function refetchScripts() {
  const scope = globalThis as { __loadBundleAsync?: Load };
  const load = scope.__loadBundleAsync;
  if (!load) return;
  const answers = new Map<string, number>();
  scope.__loadBundleAsync = async (path) => {
    const count = answers.get(path) ?? 0;
    // The browser may have kept what came. A script that is whole, but fails, isn't fetched for ever.
    if (count > 0 && count < 10) await (await fetch(path, { cache: 'reload' })).text();
    // To the loader this is another script, to the browser the same.
    await load(count > 0 ? `${path}#${count}` : path);
    answers.set(path, count + 1);
  };
}
