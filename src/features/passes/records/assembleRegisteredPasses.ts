import { date, flag, id, readList, recordOf, text } from '@/server/records/readers';

import type { RegisteredPassWire } from './passWire';

const readPass = recordOf<RegisteredPassWire>()({
  /** The number printed on the card. */
  visualId: id('VisualId'),
  firstName: text('FirstName'),
  lastName: text('LastName'),
  email: text('Email'),
  emailPermission: flag('EmailPermission'),
  /** The card server knows what is on the card. */
  isCardRead: flag('IsCardRead', false),
  isValid: flag('IsValid'),
  /** Epoch milliseconds. */
  validUntil: date('ValidUntil'),
  /** Opens the card on the card server. */
  token: text('Token'),
  settingsToken: text('SettingsToken'),
  kind: text('PassKind'),
});

/** A season card that this phone knows without a login. */
export type RegisteredPass = ReturnType<typeof readPass> & {
  /** Always false: it comes from no account. */
  isMitVelora: boolean;
  /** The card server no longer lists it. */
  isDeleted: boolean;
};

export const restoreRegisteredPasses = (stored: unknown) =>
  readList(stored, readPass, 'phone') as RegisteredPass[];

/**
 * Merges what the card server tells into the cards that the phone holds: those of the answer first,
 * then the others.
 */
export function assembleRegisteredPasses(
  answer: readonly (RegisteredPassWire | null)[] | null | undefined,
  stored: RegisteredPass[],
  /** The answer lists all cards: one that it lacks stays, marked as deleted. */
  isWholeList: boolean,
  /** A card that the server has not read yet stays exactly as the phone holds it. */
  keepsUnread: boolean,
): RegisteredPass[] {
  if (!answer) return stored;
  const told = readList(answer, (wire: RegisteredPassWire): RegisteredPass => {
    const pass = readPass(wire);
    const known = stored.find(({ visualId }) => visualId === pass.visualId);
    if (known && keepsUnread && wire.IsCardRead === false) return known;
    return {
      ...pass,
      isMitVelora: false,
      isDeleted: false,
      // The server sends these only when it is asked for them.
      token: pass.token ?? known?.token,
      settingsToken: pass.settingsToken ?? known?.settingsToken,
      kind: pass.kind ?? known?.kind,
    };
  });
  const listed = new Set(told.map(({ visualId }) => visualId));
  const others = stored
    .filter(({ visualId }) => !listed.has(visualId))
    .map((pass) => (isWholeList ? { ...pass, isDeleted: true } : pass));
  return [...told, ...others];
}
