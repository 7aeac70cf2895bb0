import { logOutOnTokenExpiredRequest } from '@/features/account/login/loginActions';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { idToSend, purchaseBasketId } from '@/features/shop/purchase/purchaseBasket';
import type { RequestContext } from '@/server/requests/requestContext';

const { isLoggedIn, loginToken, tempLoginToken } = mitVeloraSelector;

export const appRequestContext: RequestContext = {
  headers: (state, { queryBasketId, tempLogin = false, withoutLogin = false }) => {
    const usesLogin = !tempLogin && !withoutLogin && isLoggedIn(state);
    const headers = {
      BasketId: idToSend(queryBasketId ?? purchaseBasketId(state))(state),
      TempToken: tempLogin && !withoutLogin && tempLoginToken(state),
      LoginToken: usesLogin && loginToken(state),
    };
    return Object.fromEntries(Object.entries(headers).filter(([, value]) => value));
  },
  loginToken,
  logOutOnTokenExpired: logOutOnTokenExpiredRequest,
};
