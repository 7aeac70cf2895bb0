import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { memberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';
import { productsSelector } from '@/features/park/products/productsSlice';

import { MitVeloraFlowContexts, type MitVeloraFlowContext } from './flowContexts';
import { FLOW_METHOD, FLOW_TYPE_CREATE, FLOW_TYPE_LOGIN, type FlowMethod } from './flowMethods';
import type { Profile } from './profile/assembleProfile';
import { prepareProfileForReducer } from './profile/prepareProfileForReducer';
import { sortTickets } from './profile/sortTickets';

/** Needed to repeat the login after new terms are accepted. Kept in memory only, never stored. */
export type LoginData = {
  email?: string;
  password?: string;
  token?: string;
  isLimitedLogin?: boolean;
};

const noLogin = { email: '', password: '', token: '' };

const startFlow = {
  context: MitVeloraFlowContexts.NONE as MitVeloraFlowContext,
  type: FLOW_TYPE_LOGIN as typeof FLOW_TYPE_LOGIN | typeof FLOW_TYPE_CREATE,
  method: FLOW_METHOD.EMAIL as FlowMethod,
  /**
   * May be filled in by the feature that asks for the login, so it is kept when the next login
   * starts.
   */
  initialEmail: null as string | null,
  mustAcceptTerms: false,
  termsAccepted: false,
  askForPermission: false,
  mustChooseContact: false,
  mustChoosePass: false,
  resetPasswordToken: null as string | null,
  resendEmailToken: null as string | null,
  /** Identifies a new account until its address is confirmed. */
  tempLoginToken: null as string | null,
  tempEmail: null as string | null,
  emailIsVerified: false,
  login: noLogin as Required<Omit<LoginData, 'isLimitedLogin'>> & LoginData,
};

type AccountFlow = typeof startFlow;

/** The state of a one-time link: accepted by the server, or sent without receiving an answer. */
type MailLinkState = 'served' | 'unanswered';

const initialState = {
  /** The current login or sign-up; there is only one at a time. */
  flow: startFlow,
  /** HTML. */
  termsData: null as string | null,
  /** Links from mails that were opened on this phone, by token. */
  mailLinks: {} as Partial<Record<string, MailLinkState>>,
  isLoggedIn: false,
  loginToken: null as string | null,
  profile: null as Profile | null,
};

/** Creates a reducer that sets one field of the flow. */
const setFlow =
  <Field extends keyof AccountFlow>(field: Field) =>
  (state: typeof initialState, { payload }: PayloadAction<AccountFlow[Field]>) => {
    state.flow[field] = payload;
  };

/** The logged-in member, and the progress of a login or sign-up. */
const slice = createSlice({
  name: 'mitVelora',
  initialState,
  reducers: {
    resetFlow: (
      state,
      { payload }: PayloadAction<{ asLogin: boolean; context: MitVeloraFlowContext }>,
    ) => {
      const type = payload.asLogin ? FLOW_TYPE_LOGIN : FLOW_TYPE_CREATE;
      state.flow = { ...startFlow, type, context: payload.context };
    },
    /** The feature that asked for the login has continued. */
    endFlow: ({ flow }) => {
      flow.context = MitVeloraFlowContexts.NONE;
      flow.emailIsVerified = false;
    },
    setMustAcceptTerms: setFlow('mustAcceptTerms'),
    setTermsAccepted: (state) => void (state.flow.termsAccepted = true),
    removeTermsAccepted: (state) => void (state.flow.termsAccepted = false),
    setInitialEmail: setFlow('initialEmail'),
    setFlowMethod: setFlow('method'),
    setAskForPermission: setFlow('askForPermission'),
    setMustChooseContact: setFlow('mustChooseContact'),
    setMustChoosePass: setFlow('mustChoosePass'),
    setEmailIsVerified: setFlow('emailIsVerified'),
    setTempLoginToken: setFlow('tempLoginToken'),
    setTempEmail: setFlow('tempEmail'),
    setResendEmailToken: setFlow('resendEmailToken'),
    setResetPasswordToken: setFlow('resetPasswordToken'),
    setLoginData: (state, { payload }: PayloadAction<LoginData>) => {
      state.flow.login = { ...noLogin, ...payload };
    },
    setTermsData: (state, { payload }: PayloadAction<string | null | undefined>) => {
      state.termsData = payload ?? null;
    },
    setMailLink: (state, { payload }: PayloadAction<{ token: string; state: MailLinkState }>) => {
      state.mailLinks[payload.token] = payload.state;
    },
    setIsLoggedIn: (state, { payload }: PayloadAction<boolean>) => {
      state.isLoggedIn = payload;
    },
    setLoginToken: (state, { payload }: PayloadAction<string | null>) => {
      state.loginToken = payload;
    },
    setProfile: (state, { payload }: PayloadAction<Profile | null>) => {
      state.profile = payload && prepareProfileForReducer(payload);
    },
  },
  extraReducers: (builder) =>
    void builder.addCase(memberLeft, ({ flow, mailLinks }, { payload }) => ({
      ...initialState,
      mailLinks,
      // If the login expired, keep the flow: the user may be logging in, signing up or setting a
      // new password.
      flow:
        payload === 'expired'
          ? { ...flow, login: noLogin, initialEmail: null }
          : { ...startFlow, resetPasswordToken: flow.resetPasswordToken },
    })),
});

export const mitVeloraReducer = slice.reducer;
export const {
  resetFlow,
  endFlow,
  setMustAcceptTerms,
  setTermsAccepted,
  removeTermsAccepted,
  setInitialEmail,
  setFlowMethod,
  setAskForPermission,
  setMustChooseContact,
  setMustChoosePass,
  setEmailIsVerified,
  setTempLoginToken,
  setTempEmail,
  setResendEmailToken,
  setResetPasswordToken,
  setLoginData,
  setTermsData,
  setMailLink,
  setIsLoggedIn,
  setLoginToken,
  setProfile,
} = slice.actions;

const account = (state: AppState) => state.mitVelora;
const flow = (state: AppState) => account(state).flow;
const profile = (state: AppState) => account(state).profile;

const noActions: Profile['recommendedAction'] = [];
const noPaymentMethods: Profile['paymentMethods'] = [];

export const mitVeloraSelector = {
  isLoggedIn: (state: AppState) => account(state).isLoggedIn,
  loginToken: (state: AppState) => account(state).loginToken,
  /** False while the app asks for an expired login. `isLoggedIn` stays true meanwhile. */
  hasLogin: (state: AppState) => Boolean(account(state).loginToken),
  mailLink: (state: AppState, token: string) => account(state).mailLinks[token],
  terms: (state: AppState) => account(state).termsData,

  flow,
  flowContext: (state: AppState) => flow(state).context,
  flowMethod: (state: AppState) => flow(state).method,
  initialEmail: (state: AppState) => flow(state).initialEmail,
  termsAccepted: (state: AppState) => flow(state).termsAccepted,
  loginData: (state: AppState) => flow(state).login,
  resendToken: (state: AppState) => flow(state).resendEmailToken ?? '',
  resetPasswordToken: (state: AppState) => flow(state).resetPasswordToken ?? '',
  tempLoginToken: (state: AppState) => flow(state).tempLoginToken,
  tempEmail: (state: AppState) => flow(state).tempEmail,

  profile,
  memberId: (state: AppState) => profile(state)?.profileId,
  primaryContact: (state: AppState) => profile(state)?.primaryContact ?? null,
  primaryEmail: (state: AppState) => profile(state)?.primaryContact?.email || null,
  contacts: (state: AppState) => profile(state)?.contacts ?? null,
  interests: (state: AppState) => profile(state)?.interests,
  passes: (state: AppState) => profile(state)?.passes,
  /** Tickets that the shop knows, in the order shown. */
  tickets: createAppSelector(
    [(state: AppState) => profile(state)?.tickets, productsSelector.allProducts],
    (tickets, products) => {
      const known = new Set(products.map(({ plu }) => plu));
      return tickets?.filter(({ plu }) => known.has(plu)).sort(sortTickets);
    },
  ),
  hasPassword: (state: AppState) => profile(state)?.hasPassword ?? false,
  /** If false, the member is asked for details, on some screens by the `FinalizeProfileGate`. */
  hasRequiredData: (state: AppState) => Boolean(profile(state)?.hasRequiredData),
  /** Whether the user is logged in and a member of the loyalty programme. */
  hasZul: (state: AppState) => account(state).isLoggedIn && Boolean(profile(state)?.hasZul),
  zulRecommendedAction: (state: AppState) => profile(state)?.recommendedAction ?? noActions,
  paymentMethods: (state: AppState) => profile(state)?.paymentMethods ?? noPaymentMethods,
};
