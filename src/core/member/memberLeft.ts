import { createAction } from '@reduxjs/toolkit';

/**
 * A member's login has ended on this phone: the member logged out, or the server no longer accepts
 * the login.
 *
 * - A slice with a member's data clears it: `builder.addCase(memberLeft, () => initialState)`.
 * - A stored value with a member's data is marked `member` in `persistentStorage`.
 * - A saga that has more to do watches 'MEMBER_LEFT'.
 */
export const memberLeft = createAction('MEMBER_LEFT', (how: 'loggedOut' | 'expired') => ({
  payload: how,
}));

export type MemberLeft = ReturnType<typeof memberLeft>;
