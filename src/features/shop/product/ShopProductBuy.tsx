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
  /** Where it is bought: a shop category or an entry of the carousel. */
  categoryId?: string;
  /** Epoch milliseconds; a ticket of another day is another line of the basket. */
  selectedDate?: number | null;
  /** There is only one of it. */
  isRidePhoto?: boolean;
};

/** Buys a product; once it lies in the basket, sets how many there are. */
export function ShopProductBuy(props: ShopProductBuyProps) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const { product, line, count, min, max } = useProductLine(props);
  const { buy, changeLine } = useBuyRequests(props, min);

  if (!line) {
    return (
      <Button
        caps
        titleId="ShopProductBuy"
        aria-label={`${getText('ShopProductBuy')} ${product?.title}`}
        size="button"
        style={styles.buy}
        onPress={buy}
      />
    );
  }
  const change = (wanted: number) => {
    if (wanted >= min) dispatch(setBigBasket(true));
    changeLine(line, wanted >= min ? wanted : 0);
  };
  return (
    <QuantityStepper
      count={count}
      name={product?.title}
      canLower={count > 0}
      // A line at 0 is on its way out: there is nothing to add to.
      canRaise={count > 0 && count < max}
      onChange={change}
    />
  );
}

const styles = StyleSheet.create({ buy: { minWidth: 110, borderRadius: 24 } });
