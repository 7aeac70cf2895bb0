/* eslint-disable-next-line @typescript-eslint/no-require-imports -- Metro packages the file where it is required. */
export const ground: { uri: string } = require('@/img/map/park.svg');
