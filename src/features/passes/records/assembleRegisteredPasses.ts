import { date, flag, id, readList, recordOf, text } from '@/server/records/readers';

import type { RegisteredPassWire } from './passWire';

const readPass = recordOf<RegisteredPassWire>()({
  /** The number printed on the card. */
  visualId: id('VisualId'),
  firstName: text('FirstName'),
  lastName: text('LastName'),
  email: text('Email'),
  emailPermission: flag('EmailPermission'),
  /** The card server has read the data of the card. */
  isCardRead: flag('IsCardRead', false),
  isValid: flag('IsValid'),
  /** Epoch milliseconds. */
  validUntil: date('ValidUntil'),
  /** Gives access to the card on the card server. */
  token: text('Token'),
  settingsToken: text('SettingsToken'),
  kind: text('PassKind'),
});

/** A season card registered on this phone, which works without a login. */
export type RegisteredPass = ReturnType<typeof readPass> & {
  /** Always false, because the card is not in an account. */
  isMitVelora: boolean;
  /** The card server no longer lists it. */
  isDeleted: boolean;
};

export const restoreRegisteredPasses = (stored: unknown) =>
  readList(stored, readPass, 'phone') as RegisteredPass[];

/** Merges the card server's reply into the saved cards. Cards from the reply come first. */
export function assembleRegisteredPasses(
  answer: readonly (RegisteredPassWire | null)[] | null | undefined,
  stored: RegisteredPass[],
  /** The reply contains all cards. Saved cards that are missing in it are marked as deleted. */
  isWholeList: boolean,
  /** Keep the saved version of a card that the server has not read yet. */
  keepsUnread: boolean,
): RegisteredPass[] {
  if (!answer) return stored;
  const received = readList(answer, (wire: RegisteredPassWire): RegisteredPass => {
    const pass = readPass(wire);
    const known = stored.find(({ visualId }) => visualId === pass.visualId);
    if (known && keepsUnread && wire.IsCardRead === false) return known;
    return {
      ...pass,
      isMitVelora: false,
      isDeleted: false,
      // The server does not always send these fields.
      token: pass.token ?? known?.token,
      settingsToken: pass.settingsToken ?? known?.settingsToken,
      kind: pass.kind ?? known?.kind,
    };
  });
  const listed = new Set(received.map(({ visualId }) => visualId));
  const others = stored
    .filter(({ visualId }) => !listed.has(visualId))
    .map((pass) => (isWholeList ? { ...pass, isDeleted: true } : pass));
  return [...received, ...others];
}
