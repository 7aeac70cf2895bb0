import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { memberLeft } from '@/core/member/memberLeft';
import type { AppState } from '@/core/store/appState';
import { fieldSetter } from '@/core/store/fieldSetter';
import { setProfile } from '@/features/member/mitVeloraSlice';

import type { CreditCardRecord } from './assembleCreditCards';
import {
  PURCHASE_FLOW_CONTEXT,
  type PaymentMethodName,
  type PurchaseContext,
} from './purchaseContexts';

/** The kinds of season card before and after an upgrade. */
type UpgradeKind = { toCard?: string; fromCard?: string };

const initialState = {
  /** The member who is logged in. */
  memberId: undefined as string | undefined,
  /** The address for tickets and receipt. */
  email: null as string | null,
  emailIsLoggedInProfile: false,
  firstName: null as string | null,
  lastName: null as string | null,
  /** The purchase for which the buyer has agreed to newsletters. The app asks only once. */
  permissionAccepted: null as {
    basketId: string | null;
    memberId?: string;
    email: string | null;
  } | null,
  /** The page on which the buyer pays. Empty after the payment or when it was cancelled. */
  paymentUrl: null as string | null,
  paymentUrlPaymentType: null as PaymentMethodName | null,
  userCanSaveCreditCard: false,
  creditCardSaved: false,
  /** The buyer has a new account and is not logged in yet. */
  profileCreatedDuringPurchase: false,
  creditCards: [] as CreditCardRecord[],
  purchaseContext: PURCHASE_FLOW_CONTEXT.REGULAR as PurchaseContext,
  paymentMethod: null as PaymentMethodName | null,
  upgradeKind: undefined as UpgradeKind | undefined,
};

type PurchaseState = typeof initialState;

const setField = fieldSetter<PurchaseState>();

/** Keeps what the user needs to pay on an open payment page. */
const forgetBuyer = ({
  permissionAccepted,
  purchaseContext,
  paymentUrl,
  paymentUrlPaymentType,
  upgradeKind,
}: PurchaseState): PurchaseState => ({
  ...initialState,
  permissionAccepted,
  purchaseContext,
  paymentUrl,
  paymentUrlPaymentType,
  upgradeKind,
});

/** The current purchase: the buyer, the kind of purchase and the payment method. */
const slice = createSlice({
  name: 'purchase',
  initialState,
  reducers: {
    /** Starts a purchase, of tickets if no context is given. */
    resetPurchaseInformation: (
      { memberId, permissionAccepted },
      { payload }: PayloadAction<PurchaseContext | undefined>,
    ) => ({
      ...initialState,
      memberId,
      permissionAccepted,
      purchaseContext: payload ?? PURCHASE_FLOW_CONTEXT.REGULAR,
    }),
    setPurchaseEmail: (
      state,
      { payload }: PayloadAction<Pick<PurchaseState, 'email' | 'emailIsLoggedInProfile'>>,
    ) => {
      state.email = payload.email;
      state.emailIsLoggedInProfile = payload.emailIsLoggedInProfile;
    },
    setPurchaseFirstName: setField('firstName'),
    setPurchaseLastName: setField('lastName'),
    setPermissionAcceptedInPurchaseFlow: setField('permissionAccepted'),
    setPaymentUrl: setField('paymentUrl'),
    setPaymentUrlPaymentType: setField('paymentUrlPaymentType'),
    setUserCanSaveCreditCard: setField('userCanSaveCreditCard'),
    setCreditCardSaved: setField('creditCardSaved'),
    setProfileCreatedDuringPurchase: (state) => {
      state.profileCreatedDuringPurchase = true;
    },
    setCreditCards: setField('creditCards'),
    setPurchaseContext: setField('purchaseContext'),
    setPurchasePaymentMethod: setField('paymentMethod'),
    setPurchaseUpgradeKinds: (state, { payload }: PayloadAction<UpgradeKind>) => {
      state.upgradeKind = { toCard: payload.toCard, fromCard: payload.fromCard };
    },
  },
  extraReducers: (builder) =>
    void builder
      .addCase(memberLeft, (state, { payload }) => ({
        ...forgetBuyer(state),
        // After an expired login, the buyer logs in again and goes on.
        permissionAccepted: payload === 'expired' ? state.permissionAccepted : null,
      }))
      // The last buyer may have had a new account, which never logs out.
      .addCase(setProfile, (state, { payload }) => {
        const memberId = payload?.profileId;
        const member = payload?.contacts.find(({ id }) => id === payload.primaryContactId);
        // Members can change their address, or have none. A new account is known only by its address.
        const isBuyer = state.memberId
          ? state.memberId === memberId
          : state.email === null ||
            state.email.toLowerCase() === (member?.email ?? '').toLowerCase();
        return { ...(isBuyer ? state : forgetBuyer(state)), memberId };
      }),
});

export const purchaseReducer = slice.reducer;
export const {
  resetPurchaseInformation,
  setPurchaseEmail,
  setPurchaseFirstName,
  setPurchaseLastName,
  setPermissionAcceptedInPurchaseFlow,
  setPaymentUrl,
  setPaymentUrlPaymentType,
  setUserCanSaveCreditCard,
  setCreditCardSaved,
  setProfileCreatedDuringPurchase,
  setCreditCards,
  setPurchaseContext,
  setPurchasePaymentMethod,
  setPurchaseUpgradeKinds,
} = slice.actions;

const purchase = (state: AppState) => state.purchase;

export const purchaseSelectors = {
  email: (state: AppState) => purchase(state).email,
  emailIsLoggedInProfile: (state: AppState) => purchase(state).emailIsLoggedInProfile,
  firstName: (state: AppState) => purchase(state).firstName,
  lastName: (state: AppState) => purchase(state).lastName,
  permissionAccepted: (state: AppState) => purchase(state).permissionAccepted,
  paymentUrl: (state: AppState) => purchase(state).paymentUrl,
  paymentUrlPaymentType: (state: AppState) => purchase(state).paymentUrlPaymentType,
  userCanSaveCreditCard: (state: AppState) => purchase(state).userCanSaveCreditCard,
  creditCardSaved: (state: AppState) => purchase(state).creditCardSaved,
  profileCreatedDuringPurchase: (state: AppState) => purchase(state).profileCreatedDuringPurchase,
  creditCards: (state: AppState) => purchase(state).creditCards,
  purchaseContext: (state: AppState) => purchase(state).purchaseContext,
  paymentMethod: (state: AppState) => purchase(state).paymentMethod,
  upgradeKind: (state: AppState) => purchase(state).upgradeKind,
  /** The purchase belongs to an account, which may be new. */
  purchaseWithProfile: (state: AppState) =>
    purchase(state).emailIsLoggedInProfile || purchase(state).profileCreatedDuringPurchase,
};
