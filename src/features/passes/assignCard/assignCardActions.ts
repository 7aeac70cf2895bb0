import type { DateObjectWithoutTime } from '@/core/time/calendarDays';

import type { AssignCardPassConfig } from './assignCardSlice';

type Day = DateObjectWithoutTime | null;

/** The member's own data, as shown in the form. */
type AssignToSelfValues = {
  Email: string;
  FirstName: string;
  Birthday?: Day;
  BirthdayLabel?: string;
};
export type AssignToEmailValues = { Email: string; RepeatEmail: string };
export type AssignToNoEmailValues = {
  FirstName: string;
  LastName: string;
  Email: string;
  Phone: string;
  ZipCode: string;
  Birthday?: unknown;
  BirthDay: Day;
};

/** Starts with the question who will hold the card. */
export const assignCardStartFlowRequest = (passConfig: AssignCardPassConfig) => ({
  type: 'ASSIGN_CARD_START_FLOW' as const,
  passConfig,
});
/** Continues to the photo step. */
export const assignCardSelfContinueRequest = (values: AssignToSelfValues) => ({
  type: 'ASSIGN_CARD_SELF_CONTINUE' as const,
  values,
});
/** Assigns the card to the member and uploads the photo. */
export const assignCardSelfRequest = () => ({ type: 'ASSIGN_CARD_SELF' as const });
export const setCardPhotoOnlyRequest = () => ({ type: 'SET_CARD_PHOTO_ONLY' as const });
export const assignCardToEmailRequest = (values: AssignToEmailValues) => ({
  type: 'ASSIGN_CARD_TO_EMAIL' as const,
  values,
});
export const assignCardToNoEmailRequest = (values: AssignToNoEmailValues) => ({
  type: 'ASSIGN_CARD_TO_NO_EMAIL' as const,
  values,
});
export const setCardBirthDayOnlyRequest = () => ({ type: 'SET_CARD_BIRTHDAY_ONLY' as const });
/** Adds a card that another person sent to the member. */
export const receiveCardTokenRequest = (token: string) => ({
  type: 'RECEIVE_CARD_TOKEN_REQUEST' as const,
  token,
});
