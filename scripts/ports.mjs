import { createServer } from 'node:net';

const isFree = (port) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, () => probe.close(() => resolve(true)));
  });

/** The port in the variable PORT, or the first free port from `first`. */
export async function choosePort(first) {
  if (process.env.PORT) return Number(process.env.PORT);
  for (let port = first; port < first + 100; port += 1) if (await isFree(port)) return port;
  throw new Error(`No port is free from ${first} to ${first + 99}`);
}
