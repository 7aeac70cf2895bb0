import { json } from '../answers';
import type { ParkCall } from '../createPark';
import type { Both, JsonRecord } from '../parkTypes';
import type { Route } from '../routes';

import type { Member } from './members';
import { profileIn } from './profileLanguage';

export const succeed = (data?: object) => json({ Succeeded: true, Data: data ?? {} });

/** Answers with the member's account after a change. */
export const succeedWith = ({ language, park }: ParkCall, member: Member) =>
  succeed({ Profile: profileIn(member, language, park.now()) });

/** A failure with a reason that the app shows. */
export const refuse = (call: ParkCall, reason: Both, code = 0) =>
  json({ Succeeded: false, Error: reason[call.language], ErrorCode: code });

export const addressTaken: Both = {
  da: 'Der er allerede en konto med den e-mail.',
  en: 'There is already an account with that email address.',
};

/** A failure that belongs to a field of the form. */
export const refuseField = (call: ParkCall, field: string, reason: Both) =>
  json({ Succeeded: false, Error: '', FormErrors: { [field]: reason[call.language] } });

/** A field of the posted form, as text. */
export function field({ body }: ParkCall, name: string): string {
  const value = ((body['Form'] ?? {}) as JsonRecord)[name];
  return typeof value === 'string' ? value : '';
}

/** Only for logged-in members. Others get a 403, which logs the app out. */
export const forMembers =
  (route: (call: ParkCall, member: Member) => ReturnType<Route>): Route =>
  (call) => {
    const member = call.park.accounts.byToken(call.headers['logintoken']);
    if (!member) return json({ errorMessage: 'Not logged in' }, 403);
    return route(call, member);
  };
