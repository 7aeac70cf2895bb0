import { call } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { getTextWithPlaceholder } from '@/core/language/getText';
import type { TextId } from '@/core/language/textIds';
import { textSelector } from '@/core/language/textSlice';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';

/**
 * Says what a link from a mail has done, and who is still logged in: the link may belong to another
 * member.
 */
export function* showStillLoggedIn(title: TextId) {
  const getText = yield* appSelect(textSelector.getText);
  const email = yield* appSelect(mitVeloraSelector.primaryEmail);
  // A link in a mail never belongs to a member without an address.
  const raw = email
    ? getTextWithPlaceholder(getText, 'MailLinkStillLoggedIn', 'email', email)
    : getText('MailLinkConfirmedOther');
  yield* call(() => showAlert({ title, text: { raw } }));
}
