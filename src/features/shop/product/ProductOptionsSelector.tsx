import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AppState } from '@/core/store/appState';
import { useAppSelector } from '@/core/store/hooks';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import { reportedDay } from '@/features/shop/tracking/trackedProducts';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { TextPlain } from '@/ui/text/TextPlain';
import { TextView } from '@/ui/text/TextView';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { condensed, Georgia } from '@/ui/theme/fonts';

import type { ProductOptionView } from './productOptions';
import { ShopProductOption } from './ShopProductOption';
import { useViewItem } from './useViewItem';

/** The index of the kind of which the basket has a ticket, or will have one soon; otherwise -1. */
const findKindInBasket = (options: readonly ProductOptionView[]) => (state: AppState) => {
  const waiting = [
    ...basketSelectors.basketActionsSent(state),
    ...basketSelectors.basketActionQueue(state),
  ].map(({ basketItem }) => basketItem);
  const ids = [...basketSelectors.orderLines(state), ...waiting].map((line) => line.productId);
  return options.findIndex(({ optionAdultProductId: adult, optionChildProductId: child }) =>
    ids.some((id) => id && (id === adult || id === child)),
  );
};

type Props = {
  options: readonly ProductOptionView[];
  categoryId: string;
  selectedDate?: number | null;
  dontTrack?: boolean;
};

/** The kinds of ticket on a page, and the products of the chosen kind. */
export function ProductOptionsSelector({ options, categoryId, selectedDate, dontTrack }: Props) {
  const [chosen, setChosen] = useState<number>();
  const inBasket = useAppSelector(findKindInBasket(options));
  if (chosen === undefined && inBasket >= 0) setChosen(inBasket);
  const option = options.length === 1 ? options[0] : options[chosen ?? -1];
  useViewItem({
    membership: false,
    products: options,
    categoryId,
    dateSelected: selectedDate ? reportedDay(selectedDate) : undefined,
    dontTrack,
  });
  return (
    <View>
      {options.length > 1 && (
        <>
          <TextPlain
            gold
            center
            size="large"
            textId="ShopProductChooseVariant"
            textStyle={Georgia.italic}
          />
          <View role="radiogroup" style={styles.choices}>
            {options.map((one, index) => (
              <ButtonWrapper
                key={index}
                role="radio"
                aria-checked={one === option}
                style={[styles.choice, one === option && styles.chosen]}
                onPress={() => setChosen(index)}
              >
                <TextView
                  caps
                  center
                  noPadding
                  text={one.optionTypeLabel}
                  colorId="shopGrey"
                  font={choiceFont}
                />
              </ButtonWrapper>
            ))}
          </View>
        </>
      )}
      {option && <OptionRows {...{ option, categoryId, selectedDate }} />}
    </View>
  );
}

type RowsProps = Pick<Props, 'categoryId' | 'selectedDate'> & { option: ProductOptionView };

/** The products for adults and children. Labels are shown only when there are both. */
function OptionRows({ option, categoryId, selectedDate }: RowsProps) {
  const { optionAdultProductId: adult, optionChildProductId: child } = option;
  const both = Boolean(adult && child);
  const place = { categoryId, selectedDate };
  return (
    <View style={styles.rows}>
      {adult && option.adultProductPrice && (
        <ShopProductOption
          {...place}
          productId={adult}
          label={both ? option.optionAdultProductLabel : undefined}
          price={option.adultProductPrice.priceWithDiscount}
        />
      )}
      {child && option.childProductPrice && (
        <ShopProductOption
          {...place}
          productId={child}
          label={both ? option.optionChildProductLabel : undefined}
          price={option.childProductPrice.priceWithDiscount}
        />
      )}
    </View>
  );
}

const choiceFont = condensed(18, 22);

const styles = StyleSheet.create({
  choices: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 12,
    marginVertical: 16,
    marginHorizontal: 26,
  },
  choice: {
    ...boxShadowSmall,
    flex: 1,
    minHeight: 56,
    justifyContent: 'center',
    padding: 8,
    borderWidth: 2,
    borderColor: colors.identity.white,
    borderRadius: 8,
    backgroundColor: colors.identity.white,
  },
  chosen: { borderColor: colors.identity.gold },
  rows: { marginTop: 6 },
});
