import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { useAppSelector } from '@/core/store/hooks';
import { formatTicketDate } from '@/core/time/formatTicketDate';
import { displayPrice } from '@/features/park/products/displayPrice';
import { ShopProductBuy } from '@/features/shop/product/ShopProductBuy';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { LiveText } from '@/ui/text/LiveText';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed, HeroicCondensed } from '@/ui/theme/fonts';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import type { BasketLine } from './basketLines';
import { BasketRow } from './BasketRow';
import { basketSelectors } from './basketSlice';
import { Dashes } from './Dashes';
import { UncertainTotal } from './UncertainTotal';

const dayOf = ({ date }: BasketLine) => (date === null ? undefined : formatTicketDate(date));

const labelOf = ({ basketLabel, date }: BasketLine) =>
  basketLabel.replace('{date}', () => formatTicketDate(date ?? Date.now()));

type Props = { lines: readonly BasketLine[]; editing: boolean };

/** The rows of the basket and the totals that the server has calculated. */
export function BasketContent({ lines, editing }: Props) {
  const { discountOrderLines = [], ...basket } = useAppSelector(basketSelectors.basket);
  return (
    <>
      <View style={styles.rule} />
      {lines.map((line, index) => (
        <Fragment key={line.orderLineId}>
          {index > 0 && <Dashes color={colors.context.rule} width={DISPLAY_WIDTH - 52} />}
          <BasketRow
            {...line}
            // Tickets for several days have the same title.
            label={editing ? dayOf(line) : labelOf(line)}
          >
            {editing ? (
              <ShopProductBuy
                productId={line.productId}
                categoryId={line.categoryId}
                selectedDate={line.date}
                orderLineId={line.orderLineId}
                isRidePhoto={line.isRidePhotoProduct}
              />
            ) : undefined}
          </BasketRow>
        </Fragment>
      ))}
      {discountOrderLines.map(({ id, name, quantity, pricePerQuantity, productImage }) => (
        <BasketRow
          key={id}
          isDiscount
          image={productImage}
          quantity={quantity}
          title={name}
          unitPrice={pricePerQuantity}
        />
      ))}
      <View style={styles.rule} />
      <UncertainTotal context={PURCHASE_FLOW_CONTEXT.REGULAR}>
        <Sum large text="Total" price={basket.totalWithDiscount} />
        <Sum textId="BasketOverviewTaxesLabel" price={basket.totalTax} />
      </UncertainTotal>
      <View style={styles.space} />
    </>
  );
}

type SumProps = { text?: string; textId?: TextId; price?: number; large?: boolean };

function Sum({ text, textId, price, large }: SumProps) {
  const getText = useGetText();
  const font = large ? totalFont : taxFont;
  const Price = large ? LiveText : TextView;
  return (
    <View style={styles.sum}>
      <TextView caps={large} noPadding text={text} textId={textId} colorId="shopGrey" font={font} />
      <Price noPadding text={displayPrice(getText, price)} colorId="shopGrey" font={font} />
    </View>
  );
}

const totalFont = condensed(26, 32);
const taxFont = { ...HeroicCondensed.Regular, fontSize: 16, lineHeight: 20 };

const styles = StyleSheet.create({
  rule: { height: 1, marginVertical: 8, backgroundColor: colors.context.rule },
  sum: { flexDirection: 'row', justifyContent: 'space-between' },
  space: { height: 28 },
});
