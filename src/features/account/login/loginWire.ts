import type { ProfileWire } from '@/features/member/profile/profileWire';
import type { Sent } from '@/server/records/sent';

export type LoginDetailsWire = Sent<{ Profile: ProfileWire; LoginToken: string }>;

/** The answer to a login: either terms to accept or the login details. */
export type LoginReplyWire = Sent<{
  MustAcceptTermsAndConditions: boolean;
  /** HTML. */
  TermsAndConditions: string;
  LoginDetails: LoginDetailsWire;
}>;

/** The answer to a new password or a confirmed address. Its flag for terms has a different name. */
export type ConfirmedReplyWire = Sent<{ MustAcceptTerms: boolean; LoginDetails: LoginDetailsWire }>;

export type SignUpReplyWire = Sent<{
  HasEmailPermission: boolean;
  TempLoginToken: string;
  Email: string;
  ResendConfirmEmailToken: string;
  FirstName: string;
}>;

/** The answer after a link has confirmed the e-mail address. */
export type ConfirmEmailReplyWire = Sent<{
  HasMultipleContacts: boolean;
  HasMultiplePasses: boolean;
  LoginDetails: LoginDetailsWire;
}>;

/** The answer to the question whether the address is confirmed. */
export type EmailConfirmedReplyWire = Sent<{
  EmailConfirmed: boolean;
  LoginDetails: LoginDetailsWire;
}>;
