/** The kinds of alert. Each kind has its animation; the store keeps only the name of the kind. */
export const errorModals = {
  GENERIC: { size: 140, topMargin: 0 },
  NO_DATA: { size: 190, topMargin: 0 },
  TIME_OUT: { size: 300, topMargin: 0 },
  TOO_MANY_ATTEMPTS: { size: 140, topMargin: 20 },
  WRONG_COMBINATION: { size: 130, topMargin: 20 },
} as const;

export type ErrorModalKind = keyof typeof errorModals;

/** Two error codes of the server have a special animation. */
export function getErrorModalToShowFromErrorCode(code: unknown): ErrorModalKind {
  if (code === 0) return 'WRONG_COMBINATION';
  if (code === 4) return 'TOO_MANY_ATTEMPTS';
  return 'GENERIC';
}
