import { put } from 'typed-redux-saga';

import type { TextId } from '@/core/language/textIds';
import { textSelector } from '@/core/language/textSlice';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';

import type { AssignCardContext } from './assignCardContexts';
import { assignCardSelectors, setAssignCardContext } from './assignCardSlice';

const texts: Record<AssignCardContext, [title: TextId, body: TextId]> = {
  ASSIGN_CARD_SELF: ['AssignCardSuccessSelfTitle', 'AssignCardSuccessSelfBody'],
  ASSIGN_CARD_OTHER_EMAIL: ['AssignCardSuccessOtherEmailTitle', 'AssignCardSuccessOtherEmailBody'],
  ASSIGN_CARD_OTHER_NO_EMAIL: [
    'AssignCardSuccessOtherNoEmailTitle',
    'AssignCardSuccessOtherNoEmailBody',
  ],
};

/** Replaces the finished steps by the success screen. */
export function* showAssignSuccess(visualId: string, { email = '', name = '' } = {}) {
  const context = (yield* appSelect(assignCardSelectors.context)) ?? 'ASSIGN_CARD_SELF';
  const getText = yield* appSelect(textSelector.getText);
  const passes = yield* appSelect(mitVeloraSelector.passes);
  // The new account may not have arrived yet.
  const holder = passes?.find((pass) => pass.visualId === visualId)?.firstName || name;
  const [title, body] = texts[context].map((id) =>
    getText(id)
      .replace('{placeholder.email}', () => email)
      .replace('{placeholder.name}', () => holder),
  ) as [string, string];
  yield* put(setAssignCardContext(null));
  yield* put(
    appLinkRequest(revurozavaScenes.getAssignCardSuccessScene(title, body, context, visualId)),
  );
  // Remove them by name: the user may have opened another screen during the request.
  navigationService.removeFromFlow([
    'ASSIGN_CARD_GATE_SCENE',
    'ASSIGN_CARD_TO_SELF_SCENE',
    'ASSIGN_CARD_ADD_PHOTO_SCENE',
    'ASSIGN_CARD_OTHER_GATE',
    'ASSIGN_CARD_OTHER_EMAIL',
    'ASSIGN_CARD_OTHER_NO_EMAIL',
    // Its sheet may still be closing. An iPhone would close the success screen with it.
    'ASSIGN_CARD_OTHER_NO_EMAIL_BIRTHDAY',
  ]);
}
