import type { Position } from '@/platform/position.types';

const [width = 390, height = 844, top = 47, bottom = 34] = (process.env.PHONE_SIZE ?? '')
  .split('x')
  .filter(Boolean)
  .map(Number);

/** What the pretended phone remembers, and how it answers. Tests read and change it. */
export const phone = {
  size: { width, height },
  language: process.env.PHONE_LANGUAGE || 'en',
  insets: { top, right: 0, bottom, left: 0 },
  /** What the app may do, such as "camera". */
  allowed: [] as string[],
  /** The visitor allows everything that the phone asks, except for these. */
  unwanted: [] as string[],
  /** The phone's questions to which the visitor has said no, once for each time. */
  refused: [] as string[],
  /** Windows of the system that the app has opened, such as the question for the "camera". */
  systemWindows: [] as string[],
  /** The schemes of the addresses that other apps open. */
  installedApps: ['mobilepay'],
  /** Addresses that the app opened outside of itself. */
  opened: [] as string[],
  savedPictures: [] as string[],
  /** When a picture in the phone's cache was last used, by address. iPhones delete old ones. */
  cachedPictures: new Map<string, number>(),
  /** The addresses of downloaded pictures. */
  downloads: [] as string[],
  secrets: new Map<string, string>(),
  brightness: 0.5,
  statusBar: '',
  /** Where the phone is. Null if its location is switched off for all apps. */
  position: { latitude: 55.6736, longitude: 12.5681 } as Position | null,
  /** Whether the visitor shares the exact position, and not only an approximate one. */
  isPositionExact: true,
  /** Returns the file of the photo. */
  takePhoto: async () => 'file:///photo.jpg',
  films: [] as { playing: boolean; keepScreenOnWhilePlaying: boolean }[],
  /** What the app told its native views, such as ['play', 0, 75]. */
  viewCommands: [] as unknown[][],
  /** Calls of the vendors' native code, such as "AEPCore.trackAction". The newest is last. */
  vendorCalls: [] as { name: string; args: unknown[] }[],
};
