/**
 * What screens hand each other of records whose feature has not moved in yet. Its owner puts
 * `import type` of the real record into `sceneParams.ts` and deletes the row here.
 */

export type SavedCreditCard = { id: string; maskedPan: string; typeName: string };
