import { View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import type { AppState } from '@/core/store/appState';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { startCreateRequest } from '@/features/account/flow/flowActions';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { buyerEmail } from '@/features/shop/purchase/askAsBuyer';
import { navigationService } from '@/navigation/navigationService';
import { paymentScenes } from '@/navigation/scenes/checkoutScenes';
import { ArrowLink } from '@/ui/buttons/ArrowLink';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

/** The address of an account that was created for this purchase. */
const newAddress = (state: AppState) =>
  mitVeloraSelector.isLoggedIn(state) ? null : buyerEmail(state);

/** Where the receipt goes. Buyers who have mistyped this address a moment ago can sign up again. */
export function ReceiptAddress() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const email = useAppSelector(newAddress);
  const signUpAgain = () => {
    navigationService.removeFromFlow(paymentScenes);
    dispatch(startCreateRequest(MitVeloraFlowContexts.PURCHASE));
  };
  if (!email) return null;
  return (
    <View>
      <TextPlain
        center
        numberOfLines={3}
        size="medium"
        text={getText('ReceiptAddress').replace('{email}', () => email)}
        color={colors.identity.shopGrey}
      />
      <ArrowLink size="medium" titleId="ReceiptAddressWrong" onPress={signUpAgain} />
    </View>
  );
}
