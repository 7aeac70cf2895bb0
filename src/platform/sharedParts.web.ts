type Load = (path: string) => Promise<void>;

const bundler = globalThis as {
  /** The bundler's function that loads a part of the app. */
  __loadBundleAsync?: Load;
  /** Written into the page by the build: the shared scripts that each part needs. */
  sharedParts?: Partial<Record<string, string[]>>;
};

export const hasAllParts = false;

const { __loadBundleAsync: load, sharedParts } = bundler;

if (load && sharedParts) {
  // The shared scripts must run first: a part that fails once cannot be loaded again.
  bundler.__loadBundleAsync = async (path) => {
    await Promise.all((sharedParts[path] ?? []).map(load));
    await load(path);
  };
}
