type Load = (path: string) => Promise<void>;

const bundler = globalThis as {
  /** The bundler's own way to fetch a late part of the app. */
  __loadBundleAsync?: Load;
  /** Written into the page by the build: the scripts that a part shares with others. */
  sharedParts?: Partial<Record<string, string[]>>;
};

export const hasAllParts = false;

const { __loadBundleAsync: load, sharedParts } = bundler;

if (load && sharedParts) {
  // In this order: a part that runs before what it needs is broken for good.
  bundler.__loadBundleAsync = async (path) => {
    await Promise.all((sharedParts[path] ?? []).map(load));
    await load(path);
  };
}
