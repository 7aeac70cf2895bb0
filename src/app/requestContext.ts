import type { AppState } from '@/core/store/appState';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { membershipBasketSelectors } from '@/features/membership/basket/membershipBasketSlice';
import { membershipPaymentSelectors } from '@/features/membership/payment/membershipPaymentSlice';
import { upgradeBasketSelectors } from '@/features/membership/upgrade/upgradeBasketSlice';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import type { PurchaseContext } from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

/** Purchases with a basket of their own; all others use the shop's. */
const basketIds: Partial<Record<PurchaseContext, (state: AppState) => string | null | undefined>> =
  {
    MEMBERSHIP: membershipBasketSelectors.basketId,
    ADD_CARD: membershipPaymentSelectors.basketId,
    UPGRADE_CARD: upgradeBasketSelectors.basketId,
    UPGRADE_KVR_CARD: upgradeBasketSelectors.basketId,
  };

/** The basket that is bought in a context. */
export const basketIdFor = (context: PurchaseContext) => (state: AppState) =>
  (basketIds[context] ?? basketSelectors.basketId)(state) ?? null;

/** The basket that is being bought. */
export const purchaseBasketId = (state: AppState) =>
  basketIdFor(purchaseSelectors.purchaseContext(state))(state);

const { isLoggedIn, loginToken, tempLoginToken } = mitVeloraSelector;

export const holdsLogin = (state: AppState) => isLoggedIn(state) || Boolean(loginToken(state));

/** What these controllers answer is about one member alone. */
const memberPaths = /^\/(MitVelora\/(?!MitVuruzaZivLogin)|AppShop\/App(ZulBenefit|RidePhoto)\/)/;

/**
 * Whether the member who asked has left before the answer came. Then it is not for whoever holds the
 * phone now, and a refused token of the one must not log out the other.
 */
export const isForgotten =
  (path: string, askedWith: string | null, status?: number) => (state: AppState) =>
    Boolean(askedWith) &&
    askedWith !== loginToken(state) &&
    (status === 403 || memberPaths.test(path));

/** Tells the controllers who asks, and for which basket. */
export function contextHeaders(
  state: AppState,
  { queryBasketId, tempLogin = false }: { queryBasketId?: string; tempLogin?: boolean },
): Record<string, string> {
  const headers = {
    BasketId: queryBasketId ?? purchaseBasketId(state),
    TempToken: tempLogin && tempLoginToken(state),
    LoginToken: !tempLogin && isLoggedIn(state) && loginToken(state),
  };
  return Object.fromEntries(
    Object.entries(headers).filter((header): header is [string, string] => Boolean(header[1])),
  );
}
