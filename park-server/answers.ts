import type { ParkAnswer } from './parkTypes';

export const json = (data: unknown, status = 200): ParkAnswer => ({
  status,
  headers: { 'content-type': 'application/json; charset=utf-8', 'cache-control': 'no-store' },
  body: JSON.stringify(data),
});

export const html = (body: string, status = 200): ParkAnswer => ({
  status,
  headers: { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' },
  body,
});

/** Adds the address of the park to its pictures and pages, because not every screen does. */
export const withPictures = (answer: ParkAnswer, origin: string): ParkAnswer => ({
  ...answer,
  body: String(answer.body).replace(/"(?=\/(media|pages|tables)\/)/g, `"${origin}`),
});
