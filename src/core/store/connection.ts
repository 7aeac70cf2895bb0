/**
 * A value that the app gives to a lower layer when it creates the store. The lower layer can use it
 * without importing the app or a feature.
 */
export function createConnection<Value>(name: string) {
  let connected: Value | undefined;
  return {
    connect: (value: Value) => {
      connected = value;
    },
    get: (): Value => {
      if (connected === undefined)
        throw new Error(`${name} is not connected: create the store first`);
      return connected;
    },
  };
}
