import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { displayPrice } from '@/features/park/products/displayPrice';
import { BasketSign } from '@/features/shop/basket/BasketSign';
import { ButtonBasket } from '@/ui/buttons/ButtonBasket';
import { LiveText } from '@/ui/text/LiveText';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

type Props = { total: number; disabled: boolean; onBuy: () => void };

/** The total price of the tickets and the buy button. */
export function RideTicketBar({ total, disabled, onBuy }: Props) {
  const getText = useGetText();
  return (
    <View style={styles.bar}>
      <LiveText caps noPadding text={displayPrice(getText, total)} colorId="shopGrey" font={font} />
      {/* Counts the kinds of ticket, not the tickets. */}
      <BasketSign count={1} />
      <ButtonBasket
        size="buttonLarger"
        titleId="RideBuyTicketBuy"
        theme={disabled ? 'shopSelect' : 'green'}
        disabled={disabled}
        style={disabled && styles.locked}
        outerStyle={styles.button}
        onPress={onBuy}
      />
    </View>
  );
}

const font = condensed(28, 34);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  button: { flex: 1 },
  locked: { backgroundColor: colors.identity.greyUltraLight },
});
