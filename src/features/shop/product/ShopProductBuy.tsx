import { StyleSheet } from 'react-native';

import { setBigBasket } from '@/core/config/settingsSlice';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import { Button } from '@/ui/buttons/Button';

import { QuantityStepper } from './QuantityStepper';
import { useBuyRequests } from './useBuyRequests';
import { useProductLine } from './useProductLine';

export type ShopProductBuyProps = {
  productId: string;
  /** The shop category or carousel tile in which it is offered. */
  categoryId?: string;
  /** Epoch milliseconds. Tickets for different days are different lines of the basket. */
  selectedDate?: number | null;
  /** The line in whose row of the basket it stands. Otherwise the product's last one is used. */
  orderLineId?: string;
  /** A ride photo can be bought only once. */
  isRidePhoto?: boolean;
};

/** A button that adds the product to the basket. After that, the stepper for the quantity. */
export function ShopProductBuy(props: ShopProductBuyProps) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const { product, line, count, min, max } = useProductLine(props);
  const { buy, changeLine } = useBuyRequests(props, min);

  if (!line) {
    return (
      <Button
        titleId="ShopProductBuy"
        aria-label={`${getText('ShopProductBuy')} ${product?.title}`}
        style={styles.buy}
        onPress={buy}
      />
    );
  }
  const change = (wanted: number) => {
    const isKept = wanted > count || wanted >= min;
    if (isKept) dispatch(setBigBasket(true));
    changeLine(line, isKept ? wanted : 0);
  };
  return (
    <QuantityStepper
      count={count}
      name={product?.title}
      canLower={count > 0}
      // A line with quantity 0 is being removed.
      canRaise={count > 0 && count < max}
      onChange={change}
    />
  );
}

const styles = StyleSheet.create({ buy: { minWidth: 110 } });
