/** What kind of message an alert is: each kind has its animation. The store keeps the name alone. */
export const errorModals = {
  GENERIC: { size: 140, topMargin: 0 },
  NO_DATA: { size: 190, topMargin: 0 },
  TIME_OUT: { size: 300, topMargin: 0 },
  TOO_MANY_ATTEMPTS: { size: 140, topMargin: 20 },
  WRONG_COMBINATION: { size: 130, topMargin: 20 },
} as const;

export type ErrorModalKind = keyof typeof errorModals;

/** The server's error codes that have an animation of their own. */
export function getErrorModalToShowFromErrorCode(code: unknown): ErrorModalKind {
  if (code === 0) return 'WRONG_COMBINATION';
  if (code === 4) return 'TOO_MANY_ATTEMPTS';
  return 'GENERIC';
}
