import { StyleSheet, View } from 'react-native';

import type { Language } from '@/core/config/languages';
import { setBigBasket } from '@/core/config/settingsSlice';
import { useLanguage } from '@/core/language/languageService';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { productsSelector } from '@/features/park/products/productsSlice';
import type { MembershipBasketRow } from '@/features/seasonCards/basket/membershipRows';
import { useSeasonCardNotes } from '@/features/seasonCards/choice/seasonCardPrice';
import { useSeasonCardCount } from '@/features/seasonCards/choice/useSeasonCardCount';
import { findStart } from '@/features/seasonCards/choice/useSeasonCardStart';
import { BasketRow } from '@/features/shop/basket/BasketRow';
import { QuantityStepper } from '@/features/shop/product/QuantityStepper';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';

/** "I dag" becomes "i dag". English months keep their capital letter. */
const inSentence = (label: string, language: Language) =>
  language === 'da' ? label.toLowerCase() : label.charAt(0).toLowerCase() + label.slice(1);

type Props = { row: MembershipBasketRow; editing: boolean };

/** One kind of season card in the basket. */
export function MembershipProductRow({ row, editing }: Props) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const products = useAppSelector(productsSelector.membershipProducts);
  const product = products.find(({ id }) => id === row.productId);
  const start = inSentence(useAppSelector(findStart)?.label ?? '', useLanguage());
  const { explanation, comingChange } = useSeasonCardNotes(product);
  const { count, most, setCount, hasTickets } = useSeasonCardCount(product, row.categoryId);

  const change = (wanted: number) => {
    if (hasTickets) dispatch(setBigBasket(true));
    setCount(wanted);
  };
  return (
    <View style={styles.row}>
      <BasketRow
        image={product?.image}
        quantity={count}
        title={row.title}
        label={getText('RevurozavaSummaryCardValidFrom') + start}
        unitPrice={row.unitPrice}
      >
        {editing ? (
          <QuantityStepper
            count={count}
            name={row.title}
            canLower={count > 0}
            canRaise={count < most}
            onChange={change}
          />
        ) : undefined}
      </BasketRow>
      {!editing &&
        [explanation, comingChange].map(
          (text, index) =>
            text && (
              <ParsedTextHtml
                key={index}
                italic
                fontSize={13}
                lineHeight={18}
                color={colors.identity.shopGrey}
                text={text}
                style={styles.note}
              />
            ),
        )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 6 },
  /** Aligns the notes with the texts next to the picture. */
  note: { marginLeft: 68, marginBottom: 6 },
});
