import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { membershipBasketSelectors } from '@/features/membership/basket/membershipBasketSlice';
import { settleMembershipBasketRequest } from '@/features/membership/shop/membershipShopActions';
import { Button } from '@/ui/buttons/Button';
import { Spinner } from '@/ui/spinner/Spinner';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type Props = {
  /** Says so while the total is on its way; otherwise only that it did not come. */
  showsWaiting?: boolean;
};

/** Why the season cards cannot be paid yet. */
export function BasketStatus({ showsWaiting }: Props) {
  const dispatch = useAppDispatch();
  const isSettled = useAppSelector(membershipBasketSelectors.openQuestion) === undefined;
  const isUnanswered = useAppSelector(membershipBasketSelectors.isUnanswered);
  if (isSettled) return null;
  if (!isUnanswered) {
    return showsWaiting ? (
      <View role="status" style={styles.waiting}>
        <Spinner size={24} />
        <TextPlain textId="BasketTotalWaiting" color={colors.identity.shopGrey} />
      </View>
    ) : null;
  }
  return (
    <View role="status" style={styles.failed}>
      <TextPlain center textId="BasketTotalUnanswered" color={colors.identity.shopGrey} />
      <Button
        caps
        size="button"
        titleId="FAILED_TO_LOAD_BUTTON"
        onPress={() => dispatch(settleMembershipBasketRequest())}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: 120,
  },
  failed: { alignItems: 'center', justifyContent: 'center', gap: 10, minHeight: 120 },
});
