/*
 * Answers the app's requests to log in, sign up, confirm an address and reset a password, in a
 * table keyed by method and path. The handlers look up members, waiting sign-ups and mail links in
 * `call.park.accounts`. A sign-up by email stays waiting until its link reaches `ConfirmEmail`;
 * the app can ask with `VerifyEmailConfirmed` and its temporary token whether that has happened.
 * Logins by password or service end in `logIn`, which holds the login back while new terms are
 * open, and `confirmed` does likewise after a mail link.
 */
import type {
  ConfirmedReplyWire,
  EmailConfirmedReplyWire,
  LoginReplyWire,
  SignUpReplyWire,
} from '../../src/features/account/login/loginWire';
import { PASSWORD_PATTERN } from '../content/inputs';
import { terms } from '../content/terms';
import type { ParkCall } from '../createPark';
import type { Both } from '../parkTypes';
import type { Route } from '../routes';

import { addressTaken, field, refuse, refuseField, succeed } from './controllerAnswers';
import type { Member, Person, Service } from './members';

/**
 * `satisfies` checks that each reason has both languages but keeps the exact keys, so a misspelt
 * `reasons.…` does not compile.
 */
const reasons = {
  wrongLogin: {
    da: 'E-mail og adgangskode passer ikke sammen.',
    en: 'Email address and password don’t match.',
  },
  tooManyTries: {
    da: 'Det var for mange forsøg. Vent et øjeblik, eller vælg en ny adgangskode.',
    en: 'That was too many attempts. Wait a moment, or choose a new password.',
  },
  notConfirmed: {
    da: 'Åbn først linket i den mail, vi har sendt dig.',
    en: 'First open the link in the email that we sent you.',
  },
  weakPassword: {
    da: 'Adgangskoden skal have mindst 8 tegn med både bogstaver og tal.',
    en: 'The password needs at least 8 characters with both letters and digits.',
  },
  oldPassword: {
    da: 'Vælg en adgangskode, du ikke har brugt før.',
    en: 'Choose a password that you haven’t used before.',
  },
  oldLink: {
    da: 'Linket er brugt eller for gammelt. Bed om et nyt.',
    en: 'The link has been used or is too old. Ask for a new one.',
  },
} satisfies Record<string, Both>;

/** Logs in, or returns the terms that must be accepted first. */
function logIn(call: ParkCall, member: Member) {
  // Only a literal `true` accepts the terms. It is stored on the member before the reply is
  // chosen, so the accepting request already gets its `LoginDetails` and later logins don't ask
  // again.
  if (call.body['HasAcceptedTermsAndConditions'] === true) member.hasNewTerms = false;
  const reply: LoginReplyWire = member.hasNewTerms
    ? { MustAcceptTermsAndConditions: true, TermsAndConditions: terms[call.language] }
    : {
        MustAcceptTermsAndConditions: false,
        LoginDetails: call.park.accounts.logIn(member, call.language),
      };
  // Open terms are not a refusal: the app gets a successful answer without `LoginDetails` and has
  // to send the login again with the terms accepted.
  return succeed(reply);
}

/** The reason why a new password is refused, if it is. */
export function passwordFault(password: string, member?: Member): Both | undefined {
  // The text of `weakPassword` spells out this rule in words, so change it together with the
  // pattern.
  if (!new RegExp(PASSWORD_PATTERN).test(password)) return reasons.weakPassword;
  // This compares with the current password only. At sign-up there is no member, and `undefined`
  // never equals a string, so only the pattern counts.
  return member?.password === password ? reasons.oldPassword : undefined;
}

/** What Facebook and Apple tell the park: Apple no name, and Facebook not always an address. */
const others: Record<Service, Person> = {
  facebook: { firstName: 'Freja', lastName: 'Berg', email: 'freja@velora.test' },
  facebookWithoutEmail: { firstName: 'Omar', lastName: 'Saleh', email: '' },
  apple: { firstName: '', lastName: '', email: 'emil@velora.test' },
};

/**
 * Makes one handler for both login and sign-up with a service, since `byService` gets the person's
 * data in either case.
 */
const withService =
  (usual: Service): Route =>
  (call) => {
    // The token picks the person here: 'withoutEmail' stands for the Facebook account without an
    // address, whichever route it arrives on, and other tokens lead to the usual one.
    const service = call.body['Token'] === 'withoutEmail' ? 'facebookWithoutEmail' : usual;
    return logIn(call, call.park.accounts.byService(service, others[service]));
  };

const login = 'POST /MitVelora/MitVuruzaZivLogin';

/** Login, sign-up and links from emails. */
export const loginRoutes: Record<string, Route> = {
  [`${login}/LoginEmail`]: (call) => {
    const { accounts } = call.park;
    const email = field(call, 'LoginFormEmail');
    const member = accounts.find(email);
    const password = field(call, 'LoginFormPassword');
    // This comes before the attempts are counted, so the right password of a waiting sign-up is
    // not a failed try. Without a waiting sign-up the left side is `undefined` and the check falls
    // through.
    if (!member && accounts.findWaiting(email)?.password === password) {
      return refuse(call, reasons.notConfirmed);
    }
    // An unknown address, a member who has no password because of a service login, and a wrong
    // password all end here with the same answers.
    if (!member?.password || member.password !== password) {
      return accounts.failed(email)
        ? refuse(call, reasons.tooManyTries, 4)
        : refuse(call, reasons.wrongLogin);
    }
    // Reached only with the right password, even if `logIn` then holds the login back because of
    // new terms.
    accounts.succeeded(email);
    return logIn(call, member);
  },
  [`${login}/LoginFacebook`]: withService('facebook'),
  [`${login}/LoginApple`]: withService('apple'),
  [`${login}/SignupFacebook`]: withService('facebook'),
  [`${login}/SignupApple`]: withService('apple'),
  [`${login}/TermsAndConditions`]: ({ language }) =>
    succeed({ TermsAndConditions: terms[language] }),

  [`${login}/ForgotPassword`]: (call) => {
    const email = field(call, 'ForgotPasswordFormEmail');
    const { accounts } = call.park;
    // The answer is always the same, so that it does not reveal who has an account.
    if (accounts.find(email) ?? accounts.findWaiting(email)) {
      // A waiting sign-up gets a link too, because `ResetPassword` can confirm it.
      accounts.sendLink({ kind: 'reset', email }, email, call.language, call.origin);
    }
    return succeed();
  },
  // Only looks the link up and leaves it in place, because `ResetPassword` needs the same token
  // afterwards.
  [`${login}/VerifyResetPasswordToken`]: (call) =>
    call.park.accounts.findLink('reset', call.body['Token'])
      ? succeed()
      : refuse(call, reasons.oldLink, 1),
  [`${login}/ResetPassword`]: (call) => {
    const { accounts } = call.park;
    const token = call.body['ResetPasswordToken'];
    const mailLink = accounts.findLink('reset', token);
    // A new member who has not opened the first mail confirms the address with this one.
    const member = mailLink && accounts.confirmSignUp(mailLink.email);
    // Covers both a link that isn't found and an address that `confirmSignUp` returns no member
    // for.
    if (!member) return refuse(call, reasons.oldLink, 1);
    const password = field(call, 'ResetPasswordFormPassword');
    const fault = passwordFault(password, member);
    // Returning before `removeLink` keeps the link, so the member can try another password with
    // the same mail.
    if (fault) return refuseField(call, 'ResetPasswordFormPassword', fault);
    member.password = password;
    // Members who came through a service had no password until now, so the profile has to follow.
    member.profile = { ...member.profile, HasPassword: true };
    // Old logins end before `confirmed` may create a new one, which could otherwise be ended along
    // with them.
    accounts.endLogins(member, call.headers['logintoken']);
    accounts.removeLink(token);
    return succeed(confirmed(call, member));
  },

  [`${login}/SignupEmail`]: (call) => {
    const { accounts } = call.park;
    const [email, firstName, lastName, password] = [
      field(call, 'Email'),
      field(call, 'FirstName'),
      field(call, 'LastName'),
      field(call, 'Password'),
    ];
    // Finds accounts only, not waiting sign-ups, so somebody who never opened the first mail
    // passes this check again.
    if (accounts.find(email)) return refuseField(call, 'Email', addressTaken);
    const fault = passwordFault(password);
    if (fault) return refuseField(call, 'Password', fault);
    const TempLoginToken = accounts.signUp({ firstName, lastName, email }, password);
    accounts.sendLink({ kind: 'confirm', email }, email, call.language, call.origin);
    // `ResendConfirmEmailToken` is simply the address, and `ResendConfirmEmail` reads it back as
    // one.
    const reply: SignUpReplyWire = {
      HasEmailPermission: false,
      TempLoginToken,
      Email: email,
      ResendConfirmEmailToken: email,
      FirstName: firstName,
    };
    return succeed(reply);
  },
  [`${login}/VerifyEmailConfirmed`]: ({ park: { accounts }, headers, language }) => {
    // A sign-up that still waits is a normal outcome: the answer succeeds with `EmailConfirmed:
    // false`, so the app can ask again.
    const member = accounts.checkSignUp(headers['temptoken']);
    const reply: EmailConfirmedReplyWire = member
      ? { EmailConfirmed: true, LoginDetails: accounts.logIn(member, language) }
      : { EmailConfirmed: false };
    return succeed(reply);
  },
  [`${login}/ResendConfirmEmail`]: (call) => {
    // Without the `??`, a missing token would become the text 'undefined' and pass the check for
    // an empty one.
    const email = String(call.body['ResendConfirmEmailToken'] ?? '');
    if (!email) return refuse(call, reasons.oldLink, 1);
    call.park.accounts.sendLink({ kind: 'confirm', email }, email, call.language, call.origin);
    return succeed();
  },
  [`${login}/ConfirmEmail`]: (call) => {
    const { accounts } = call.park;
    const token = call.body['ConfirmEmailToken'];
    const mailLink = accounts.findLink('confirm', token);
    const member = mailLink && accounts.confirmSignUp(mailLink.email);
    if (!member) return refuse(call, reasons.oldLink, 1);
    // The link goes only after the sign-up is confirmed, and from then on the same token is
    // refused as an old link.
    accounts.removeLink(token);
    return succeed({
      HasMultipleContacts: false,
      HasMultiplePasses: false,
      LoginDetails: accounts.logIn(member, call.language),
    });
  },
  [`${login}/UpdateEmailPermission`]: () => succeed(),
};

/** The answer after a link from an email. It contains a login if the app asked for it. */
export function confirmed(call: ParkCall, member: Member): ConfirmedReplyWire {
  // Without a wish to log in, the terms are not mentioned even if they are open. With one, open
  // terms give no `LoginDetails`, and the member has to accept them through `logIn`.
  if (call.body['LoginOnSuccess'] !== true) return { MustAcceptTerms: false };
  if (member.hasNewTerms) return { MustAcceptTerms: true };
  return { MustAcceptTerms: false, LoginDetails: call.park.accounts.logIn(member, call.language) };
}

/**
 * Lets other modules refuse a link with the same text.
 */
export const oldLink = reasons.oldLink;
