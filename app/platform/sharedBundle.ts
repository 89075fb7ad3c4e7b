type LoadBundle = (path: string) => Promise<void>;

// Some modules belong to several of the parts that load later. The page only names their bundle:
// it comes with the first such part, and the start doesn't wait for it.
const page = globalThis as { __loadBundleAsync?: LoadBundle };
const { __loadBundleAsync: loadBundle } = page;
const shared = document.querySelector<HTMLMetaElement>('meta[name=shared-bundle]')?.content;
if (loadBundle && shared) {
  page.__loadBundleAsync = async (path) => void (await Promise.all([loadBundle(shared), loadBundle(path)]));
}
