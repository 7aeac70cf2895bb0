// What the unit tests' browser lacks and the packages ask for while they load.
globalThis.matchMedia ??= () => ({
  matches: false,
  addEventListener() {},
  removeEventListener() {},
  addListener() {},
  removeListener() {},
});

globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

// Nothing is painted here; without this line each animation reports it.
globalThis.HTMLCanvasElement.prototype.getContext = () => null;

// Screens change by themselves when sagas and late parts are done; tests wait for what they look for.
const report = console.error;
console.error = (...words) => {
  if (!/wrapped in act\(|`act` scope/.test(String(words[0]))) report(...words);
};

// Expo's guard against a wrong import trips over a test that starts the app twice.
globalThis.__fbBatchedBridgeConfig = undefined;
