// Browser functions that packages use when they load, and that the test environment does not have.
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

// The test environment has no canvas and no films. Without these lines each one logs an error.
globalThis.HTMLCanvasElement.prototype.getContext = () => null;
globalThis.HTMLMediaElement.prototype.play = async () => {};
globalThis.HTMLMediaElement.prototype.pause = () => {};

// Sagas and lazy imports change screens outside of `act`. The tests wait for the result instead.
const report = console.error;
console.error = (...words) => {
  if (!/wrapped in act\(|`act` scope/.test(String(words[0]))) report(...words);
};

// Otherwise a check in Expo fails when a test starts the app twice.
globalThis.__fbBatchedBridgeConfig = undefined;

// Tests load only the screens that they open.
jest.mock('@/app/navigators/fetchAhead', () => ({ __esModule: true, fetchAhead: async () => {} }));
