import type { Both } from '../parkTypes';

export type RidePhotoRow = {
  /** What the code at the ride's exit holds. */
  code: string;
  /** The ride, by its name in `rideRows`. */
  ride: string;
  picture: string;
  /** So many days ago, at that time. */
  daysAgo: number;
  time: readonly [hour: number, minute: number];
  isVideo?: boolean;
  /** To be seen under a watermark only, until a tour pass or money opens it. */
  isLocked?: boolean;
  /** Who has it from the start; all others wait for somebody to scan them. */
  owner?: string;
};

/** The photos that the rides have taken. */
export const ridePhotoRows: readonly RidePhotoRow[] = [
  {
    code: 'SIGNE-1',
    ride: 'night-falcon',
    picture: 'coaster-photo',
    daysAgo: 0,
    time: [0, 5],
    owner: 'signe@velora.test',
  },
  {
    code: 'SIGNE-2',
    ride: 'falls',
    picture: 'flume-photo',
    daysAgo: 1,
    time: [15, 40],
    owner: 'signe@velora.test',
  },
  {
    code: 'SIGNE-3',
    ride: 'lantern-swings',
    picture: 'swing-photo',
    daysAgo: 2,
    time: [17, 12],
    isVideo: true,
    isLocked: true,
    owner: 'signe@velora.test',
  },
  { code: 'FALK-1', ride: 'night-falcon', picture: 'coaster-photo', daysAgo: 0, time: [0, 10] },
  { code: 'FALD-1', ride: 'falls', picture: 'flume-photo', daysAgo: 0, time: [0, 15] },
  {
    code: 'SVING-1',
    ride: 'lantern-swings',
    picture: 'swing-photo',
    daysAgo: 0,
    time: [0, 20],
    isLocked: true,
  },
];

/** Codes that the park knows and does not serve. */
export const refusedCodes: Partial<Record<string, { errorCode: number; reason: Both }>> = {
  GAMMEL: {
    errorCode: 1230,
    reason: { da: 'Det foto er slettet.', en: 'That photo has been deleted.' },
  },
  FEJL: { errorCode: 1250, reason: { da: 'Kameraet er i stykker.', en: 'The camera is broken.' } },
};
