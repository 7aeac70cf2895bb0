import isEqual from 'fast-deep-equal';
import { call, put, type SagaGenerator } from 'typed-redux-saga';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import {
  getUTCDateFromDateObjectWithoutTime,
  type DateObjectWithoutTime,
} from '@/core/time/calendarDays';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { changeAccount } from '@/features/member/profile/changeAccount';
import { scheduleReviewFlowRequest } from '@/features/more/review/reviewActions';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';
import { files } from '@/platform/files';
import { reloadActions } from '@/server/cache/reloadActions';
import { inputSelector } from '@/server/forms/inputSlice';
import { convertToServerForm, type IdMapping } from '@/server/forms/serverForms';

import type {
  assignCardSelfContinueRequest,
  assignCardStartFlowRequest,
  assignCardToEmailRequest,
  assignCardToNoEmailRequest,
  receiveCardTokenRequest,
  assignCardSelfRequest,
  setCardBirthDayOnlyRequest,
  setCardPhotoOnlyRequest,
} from './assignCardActions';
import { assignCardSelectors, setAssignCardPassConfig } from './assignCardSlice';
import type { ReceivedCardWire } from './assignCardWire';
import { showAssignSuccess } from './showAssignSuccess';

const controller = '/MitVelora/MyVeloraCardsApp';

/** Photos are large, and the server needs time to issue the new card. */
const CARD_CHANGE_TIMEOUT_MS = 60_000;

const toDate = (day: DateObjectWithoutTime | null) =>
  getUTCDateFromDateObjectWithoutTime(day)?.toISOString() ?? null;

type CardForm = {
  page: string;
  values?: Record<string, unknown>;
  mapping?: IdMapping;
  /** Fields that the user does not fill in. */
  fixed: Record<string, unknown>;
  /** Whether the account shows the change. */
  isDone: (state: AppState) => boolean;
  timeout?: number;
  refused?: (code: number | undefined) => SagaGenerator<void>;
};

const getCard = (state: AppState, number: string) =>
  mitVeloraSelector.passes(state)?.find(({ visualId }) => visualId === number);

/** A card that was sent to its holder is no longer in the account. */
const hasHolder = (number: string) => (state: AppState) => {
  const card = getCard(state, number);
  return mitVeloraSelector.isLoggedIn(state) && (!card || Boolean(card.details.hasUser));
};

/**
 * Changes a card on the server and updates the account. Returns true on success. After a failure
 * the user has already seen the reason, including errors about a single field.
 */
function* changeCard(change: CardForm) {
  const { page, values = {}, mapping = {}, fixed, isDone, timeout, refused } = change;
  const model = yield* appSelect(inputSelector.inputModel);
  const body = convertToServerForm(values, model, mapping);
  const form = { Form: { ...body.Form, ...fixed } };
  const answer = yield* changeAccount(`${controller}/${page}`, form, isDone, { timeout });
  if (!answer.ok && answer.why === 'refused') {
    // Another phone may have changed the card.
    yield* put(reloadActions.reloadProfileQuietly);
    if (refused) yield* call(refused, answer.errorCode);
  }
  return answer.ok;
}

function* getCardNumber() {
  return (yield* appSelect(assignCardSelectors.passConfig)).visualId ?? '';
}

function* startAssignCardFlow({ passConfig }: ReturnType<typeof assignCardStartFlowRequest>) {
  yield* put(setAssignCardPassConfig(passConfig));
  yield* put(appLinkRequest(revurozavaScenes.getAssignCardGateScene()));
}

function* assignCardSelfContinue({ values }: ReturnType<typeof assignCardSelfContinueRequest>) {
  const contact = yield* appSelect(mitVeloraSelector.primaryContact);
  if (contact?.email !== values.Email || contact.firstName !== values.FirstName) {
    throw new Error('No Contact');
  }
  yield* put(appLinkRequest(revurozavaScenes.getAssignCardAddPhotoScene()));
}

function* sendPhoto(visualId: string, photo: string | null) {
  const email = yield* appSelect(mitVeloraSelector.primaryEmail);
  if (!photo || !visualId) throw new Error('Something went wrong');
  const isDone = yield* call(changeCard, {
    page: 'UploadPhotoToCard',
    fixed: {
      Email: email ?? '',
      VisualId: visualId,
      ImageUpload: yield* call(files.readFileToBase64, photo, 'image/jpeg'),
    },
    isDone: (state: AppState) => Boolean(getCard(state, visualId)?.details.hasPhoto),
    timeout: CARD_CHANGE_TIMEOUT_MS,
  });
  trackingServices.trackAddPhoto(isDone ? 'success' : 'fail');
  if (isDone) yield* call(showAssignSuccess, visualId);
  return isDone;
}

function* uploadPhoto() {
  const photo = yield* appSelect(assignCardSelectors.photoPath);
  yield* call(sendPhoto, yield* call(getCardNumber), photo);
}

/** Error code: the card already has a holder. */
const ALREADY_ASSIGNED = 50;

function* closeSelfSteps(code: number | undefined) {
  if (code !== ALREADY_ASSIGNED) return;
  yield* put(reloadActions.reloadProfile);
  navigationService.removeFromFlow([
    'ASSIGN_CARD_TO_SELF_SCENE',
    'ASSIGN_CARD_ADD_PHOTO_SCENE',
    'ASSIGN_CARD_TAKE_PHOTO_SCENE',
  ]);
}

function* assignCardSelf() {
  const { visualId = '', imageUrl = '' } = yield* appSelect(assignCardSelectors.passConfig);
  // The store forgets the photo when the user leaves its screen.
  const photo = yield* appSelect(assignCardSelectors.photoPath);
  const { email, firstName } = { ...(yield* appSelect(mitVeloraSelector.primaryContact)) };
  if (!email && !firstName) throw new Error('Something went wrong');
  const isAssigned = yield* call(changeCard, {
    page: 'AssignCardToSelf',
    values: { FirstName: firstName ?? '', Email: email ?? '' },
    mapping: { FirstName: 'PassOverviewFirstName', Email: 'PassOverviewEmail' },
    fixed: {
      PassOverviewVisualId: visualId,
      PassOverviewPassServicePermission: yield* appSelect(assignCardSelectors.termsAccepted),
    },
    isDone: hasHolder(visualId),
    timeout: CARD_CHANGE_TIMEOUT_MS,
    refused: closeSelfSteps,
  });
  if (!isAssigned) return;
  trackingServices.trackAssignCard('self');
  // The card is assigned now. If the upload fails, the next try sends only the photo.
  yield* put(setAssignCardPassConfig({ visualId, imageUrl, recommendedAction: 'SET_PHOTO' }));
  if (yield* call(sendPhoto, visualId, photo)) yield* put(scheduleReviewFlowRequest());
}

function* assignCardToNoEmail({ values }: ReturnType<typeof assignCardToNoEmailRequest>) {
  const visualId = yield* call(getCardNumber);
  const isDone = yield* call(changeCard, {
    page: 'AssignCardToNoEmail',
    values,
    mapping: {
      FirstName: 'PassOverviewFirstName',
      Email: 'PassOverviewEmail',
      LastName: 'PassOverviewLastName',
      Phone: 'PassOverviewPhone',
      ZipCode: 'PassOverviewZipCode',
    },
    fixed: {
      PassOverviewVisualId: visualId,
      PassOverviewPassServicePermission: yield* appSelect(assignCardSelectors.termsAccepted),
      PassOverviewBirthday: toDate(values.BirthDay),
    },
    isDone: hasHolder(visualId),
    timeout: CARD_CHANGE_TIMEOUT_MS,
  });
  if (!isDone) return;
  trackingServices.trackAssignCard('other');
  yield* call(showAssignSuccess, visualId, { name: values.FirstName.trim() });
  yield* put(scheduleReviewFlowRequest());
}

function* assignCardToEmail({ values }: ReturnType<typeof assignCardToEmailRequest>) {
  const visualId = yield* call(getCardNumber);
  const isDone = yield* call(changeCard, {
    page: 'AssignCardToEmail',
    values,
    mapping: { Email: 'PassOverviewEmail', RepeatEmail: 'PassOverviewRepeatEmail' },
    fixed: { PassOverviewVisualId: visualId },
    isDone: hasHolder(visualId),
  });
  if (!isDone) return;
  yield* call(showAssignSuccess, visualId, { email: values.Email });
  trackingServices.trackAssignCard('email');
  yield* put(scheduleReviewFlowRequest());
}

function* assignCardBirthDayToCard() {
  const visualId = yield* call(getCardNumber);
  const birthday = yield* appSelect(assignCardSelectors.cardNoBirthday);
  const isDone = yield* call(changeCard, {
    page: 'updatemembershipbirthdate',
    fixed: {
      PassOverviewVisualId: visualId,
      PassOverviewBirthday: toDate(birthday),
    },
    isDone: (state: AppState) => isEqual(getCard(state, visualId)?.birthday, birthday),
    timeout: CARD_CHANGE_TIMEOUT_MS,
  });
  trackingServices.trackAddPhoto(isDone ? 'success' : 'fail');
  if (isDone) yield* call(showAssignSuccess, visualId);
}

const cardNumbers = (state: AppState) =>
  mitVeloraSelector.passes(state)?.map(({ visualId }) => visualId) ?? [];

function* receiveCardToken({ token }: ReturnType<typeof receiveCardTokenRequest>) {
  const known = yield* appSelect(cardNumbers);
  const findNew = (state: AppState) => cardNumbers(state).find((number) => !known.includes(number));
  const answer = yield* changeAccount<ReceivedCardWire>(
    `${controller}/ReceiveCardToken`,
    { CardToken: token },
    (state) => Boolean(findNew(state)),
    { retry: 2 },
  );
  if (!answer.ok) return;
  // After a lost answer, the account shows which card has been added.
  const visualId = answer.data?.VisualId ?? (yield* appSelect(findNew)) ?? '';
  const passConfig = { visualId, imageUrl: '', recommendedAction: 'SET_USER' } as const;
  yield* put(setAssignCardPassConfig(passConfig));
  yield* put(appLinkRequest(revurozavaScenes.getAssignCardGateScene()));
}

export const assignCardSagas: SagaGroup = () => [
  takeLatest(
    'ASSIGN_CARD_START_FLOW',
    showSpinnerAndErrors(startAssignCardFlow, 'Failed to start Assign Card flow'),
  ),
  takeLatest(
    'ASSIGN_CARD_TO_NO_EMAIL',
    showSpinnerAndErrors(assignCardToNoEmail, 'Failed to assign card'),
  ),
  takeLatest(
    'ASSIGN_CARD_TO_EMAIL',
    showSpinnerAndErrors(assignCardToEmail, 'Failed to send card'),
  ),
  takeLatest<ReturnType<typeof assignCardSelfRequest>>(
    'ASSIGN_CARD_SELF',
    showSpinnerAndErrors(assignCardSelf, 'Failed to assign card'),
  ),
  takeLatest(
    'ASSIGN_CARD_SELF_CONTINUE',
    showSpinnerAndErrors(assignCardSelfContinue, 'Failed to continue assign card'),
  ),
  takeLatest(
    'RECEIVE_CARD_TOKEN_REQUEST',
    showSpinnerAndErrors(receiveCardToken, 'Failed to receive card'),
  ),
  takeLatest<ReturnType<typeof setCardPhotoOnlyRequest>>(
    'SET_CARD_PHOTO_ONLY',
    showSpinnerAndErrors(uploadPhoto, 'Failed to upload card photo'),
  ),
  takeLatest<ReturnType<typeof setCardBirthDayOnlyRequest>>(
    'SET_CARD_BIRTHDAY_ONLY',
    showSpinnerAndErrors(assignCardBirthDayToCard, 'Failed to update card birthday'),
  ),
];
