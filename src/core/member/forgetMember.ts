import { put } from 'typed-redux-saga';

import { clearMemberEntries } from '@/core/storage/startData';

import { memberLeft, type MemberLeft } from './memberLeft';

/** Ends a login: clears the member's stored data and notifies every feature. */
export function* forgetMember(how: MemberLeft['payload']) {
  clearMemberEntries();
  yield* put(memberLeft(how));
}
