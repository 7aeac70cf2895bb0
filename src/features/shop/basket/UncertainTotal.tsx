import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { basketFor } from '@/features/shop/purchase/purchaseBasket';
import type { PurchaseContext } from '@/features/shop/purchase/purchaseContexts';
import { Button } from '@/ui/buttons/Button';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { confirmBasketRequest } from './basketActions';
import { basketCertaintySelectors } from './basketCertaintySlice';

type Props = {
  context: PurchaseContext;
  /** The totals. They are hidden until the server has confirmed them. */
  children?: ReactNode;
};

/** Explains why the user cannot pay after a lost change. A button loads the basket again. */
export function UncertainTotal({ context, children }: Props) {
  const dispatch = useAppDispatch();
  const { server } = basketFor(context);
  const isLost = useAppSelector((state) =>
    Boolean(server && basketCertaintySelectors.isLost(server.name)(state)),
  );
  if (!isLost) return children;
  return (
    <View role="alert" style={styles.box}>
      <TextPlain
        center
        size="medium"
        textId="BasketUncertainText"
        color={colors.identity.shopGrey}
      />
      <Button
        titleId="BasketUncertainButton"
        onPress={() => dispatch(confirmBasketRequest(context))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 12,
    alignSelf: 'stretch',
    marginVertical: 8,
    padding: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.identity.gold,
    backgroundColor: colors.identity.white,
  },
});
