import { parseDate } from '@/core/time/dates';

import type { RegisteredPassWire } from './passWire';

/** A season card that this phone knows without a login. */
export type RegisteredPass = {
  /** Always false: it comes from no account. */
  isMitVelora: boolean;
  /** The number printed on the card. */
  visualId: string;
  firstName?: string;
  lastName?: string;
  email?: string;
  emailPermission?: boolean;
  /** The card server knows what is on the card. */
  isCardRead: boolean;
  isValid?: boolean;
  /** Epoch milliseconds. */
  validUntil?: number;
  /** The card server no longer lists it. */
  isDeleted: boolean;
  /** Opens the card on the card server. */
  token?: string;
  settingsToken?: string;
  kind?: string;
};

const assemblePass = (
  wire: RegisteredPassWire,
  stored: RegisteredPass | undefined,
): RegisteredPass => ({
  isMitVelora: false,
  visualId: wire.VisualId,
  firstName: wire.FirstName,
  lastName: wire.LastName,
  email: wire.Email,
  emailPermission: wire.EmailPermission,
  isCardRead: wire.IsCardRead,
  isValid: wire.IsValid,
  validUntil: parseDate(wire.ValidUntil)?.getTime(),
  isDeleted: false,
  // The server sends these only when it is asked for them.
  token: wire.Token || stored?.token,
  settingsToken: wire.SettingsToken || stored?.settingsToken,
  kind: wire.PassKind || stored?.kind,
});

/**
 * Merges what the card server tells into the cards that the phone holds: those of the answer first,
 * then the others.
 */
export function assembleRegisteredPasses(
  answer: readonly RegisteredPassWire[] | null | undefined,
  stored: RegisteredPass[],
  /** The answer lists all cards: one that it lacks stays, marked as deleted. */
  isWholeList: boolean,
  /** A card that the server has not read yet stays exactly as the phone holds it. */
  keepsUnread: boolean,
): RegisteredPass[] {
  if (!answer) return stored;
  const listed = new Set(answer.map(({ VisualId }) => VisualId));
  const told = answer.map((wire) => {
    const known = stored.find(({ visualId }) => visualId === wire.VisualId);
    return known && keepsUnread && wire.IsCardRead === false ? known : assemblePass(wire, known);
  });
  const others = stored
    .filter(({ visualId }) => !listed.has(visualId))
    .map((pass) => (isWholeList ? { ...pass, isDeleted: true } : pass));
  return [...told, ...others];
}
