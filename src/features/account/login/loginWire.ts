import type { ProfileWire } from '@/features/account/profile/profileWire';
import type { Sent } from '@/server/records/sent';

export type LoginDetailsWire = Sent<{ Profile: ProfileWire; LoginToken: string }>;

/** The answer to a login; either the terms or the login details are there. */
export type LoginReplyWire = Sent<{
  MustAcceptTermsAndConditions: boolean;
  /** HTML. */
  TermsAndConditions: string;
  LoginDetails: LoginDetailsWire;
}>;

/** The answer to a new password or a confirmed e-mail address: its flag has another name. */
export type ConfirmedReplyWire = Sent<{ MustAcceptTerms: boolean; LoginDetails: LoginDetailsWire }>;

export type SignUpReplyWire = Sent<{
  HasEmailPermission: boolean;
  TempLoginToken: string;
  Email: string;
  ResendConfirmEmailToken: string;
  FirstName: string;
}>;

/** The answer to a followed link: the address is confirmed. */
export type ConfirmEmailReplyWire = Sent<{
  HasMultipleContacts: boolean;
  HasMultiplePasses: boolean;
  LoginDetails: LoginDetailsWire;
}>;

/** The answer to whoever asks whether the link was followed. */
export type EmailConfirmedReplyWire = Sent<{
  EmailConfirmed: boolean;
  LoginDetails: LoginDetailsWire;
}>;
