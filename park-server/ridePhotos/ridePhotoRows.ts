import type { Both } from '../parkTypes';

export type RidePhotoRow = {
  /** The text in the code at the ride's exit. */
  code: string;
  /** The ride, by its name in `rideRows`. */
  ride: string;
  picture: string;
  /** When the photo was taken. If that is still to come today, it was taken a moment ago. */
  daysAgo: number;
  time: readonly [hour: number, minute: number];
  isVideo?: boolean;
  /** Has a watermark until the member buys it or registers a tour pass. */
  isLocked?: boolean;
  /** The member who has the photo from the start. Other photos must be scanned. */
  owner?: string;
};

/** The photos that the rides have taken. */
export const ridePhotoRows: readonly RidePhotoRow[] = [
  {
    code: 'SIGNE-1',
    ride: 'night-falcon',
    picture: 'coaster-photo',
    daysAgo: 0,
    time: [13, 5],
    owner: 'signe@velora.test',
  },
  {
    code: 'SIGNE-4',
    ride: 'falls',
    picture: 'flume-photo',
    daysAgo: 0,
    time: [11, 20],
    isLocked: true,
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
  { code: 'FALK-1', ride: 'night-falcon', picture: 'coaster-photo', daysAgo: 0, time: [13, 10] },
  { code: 'FALD-1', ride: 'falls', picture: 'flume-photo', daysAgo: 0, time: [13, 15] },
  {
    code: 'SVING-1',
    ride: 'lantern-swings',
    picture: 'swing-photo',
    daysAgo: 0,
    time: [13, 20],
    isLocked: true,
  },
];

/** Codes that the park refuses. */
export const refusedCodes: Partial<Record<string, { errorCode: number; reason: Both }>> = {
  GAMMEL: {
    errorCode: 1230,
    reason: { da: 'Det foto er slettet.', en: 'That photo has been deleted.' },
  },
  FEJL: { errorCode: 1250, reason: { da: 'Kameraet er i stykker.', en: 'The camera is broken.' } },
};
