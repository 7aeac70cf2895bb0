import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import type { AppState } from '@/core/store/appState';
import { useAppSelector } from '@/core/store/hooks';
import { displayPrice, formatAmount } from '@/features/park/products/displayPrice';
import { membershipBasketSelectors } from '@/features/seasonCards/basket/membershipBasketSlice';
import { basketCertaintySelectors } from '@/features/shop/basket/basketCertaintySlice';
import { Dashes } from '@/features/shop/basket/Dashes';
import { getMembershipRows } from '@/features/shop/tracking/trackedProducts';
import { speech } from '@/platform/speech';
import { toPrice } from '@/server/records/readers';
import { Spinner } from '@/ui/spinner/Spinner';
import { TextPlain } from '@/ui/text/TextPlain';
import { TextView } from '@/ui/text/TextView';
import { useSpokenChange } from '@/ui/text/useSpokenChange';
import { colors } from '@/ui/theme/colors';
import { condensed, Georgia, HeroicCondensed } from '@/ui/theme/fonts';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

/**
 * Whether all payments are the same. Cards whose first month is free, beside others, make the later
 * payments higher.
 */
function hasEqualPayments(state: AppState) {
  const prices = getMembershipRows(state).map(({ totalPrice }) => totalPrice);
  const { total = 0 } = membershipBasketSelectors.basket(state);
  const difference = prices.reduce((sum, price) => sum + price, -total);
  return total > 0 && Math.abs(difference) < 0.01;
}

/** The price of one payment and of the whole binding period. */
export function MembershipPaymentDetails() {
  const getText = useGetText();
  const totals = useAppSelector(membershipBasketSelectors.miniBasket);
  const isOpen = useAppSelector(membershipBasketSelectors.hasOpenChanges);
  const isMonthly = useAppSelector(membershipBasketSelectors.isMonthlyPeriod);
  const isEqual = useAppSelector(hasEqualPayments);
  // The old total is wrong until the server has confirmed all changes.
  const isKnown = totals && !isOpen;
  const { totalPriceWithDiscount: total = 0, subscriptionBindingPeriodPrice: binding } =
    totals ?? {};
  useSpokenChange(isKnown ? displayPrice(getText, total) : undefined);
  const period = getText(
    isMonthly ? 'BuyRevurozavaBasketPriceMonthly' : 'BuyRevurozavaBasketPriceYearly',
  );
  return (
    <View style={styles.box}>
      <View {...speech.liveText}>
        {isKnown ? (
          <Line
            caps
            left={getText('RevurozavaSummaryTotalPriceLabel')}
            right={displayPrice(getText, total)}
            font={totalFont}
          />
        ) : (
          <Waiting />
        )}
      </View>
      {isKnown && (
        <>
          <Line
            left={getText('BasketOverviewTaxesLabel')}
            right={displayPrice(getText, totals.totalTaxWithDiscount)}
            font={taxFont}
          />
          <Dashes color={colors.context.rule} width={DISPLAY_WIDTH - 52} />
          <Line
            left={getText('RevurozavaSummaryMembershipPayments')}
            // If they differ, the text below tells what the later ones cost.
            right={isEqual ? `${formatAmount(total)} ${period}` : undefined}
            font={paymentsFont}
          />
          <TextPlain
            size="small"
            text={totals.subscriptionPaymentSummaryLabel}
            color={colors.identity.shopGrey}
            style={styles.summary}
          />
          {totals.subscriptionHasBindingPeriod && (
            <Line
              left={totals.subscruptionBindingPeriodLabel}
              right={binding && displayPrice(getText, toPrice(binding))}
              font={bindingFont}
            />
          )}
        </>
      )}
    </View>
  );
}

/** Shown until the server has sent the amounts. After a failure `UncertainTotal` explains it. */
function Waiting() {
  const isLost = useAppSelector(basketCertaintySelectors.isLost('seasonCards'));
  return isLost ? null : (
    <View role="status" style={styles.waiting}>
      <Spinner size={24} />
      <TextPlain textId="BasketTotalWaiting" color={colors.identity.shopGrey} />
    </View>
  );
}

type LineProps = { left?: string; right?: string; caps?: boolean; font: object };

const Line = ({ left, right, caps, font }: LineProps) => (
  <View style={styles.line}>
    <TextView
      noPadding
      caps={caps}
      text={left}
      colorId="shopGrey"
      font={font}
      style={styles.left}
    />
    <TextView noPadding right text={right} colorId="shopGrey" font={font} />
  </View>
);

const totalFont = condensed(26, 32);
const taxFont = { ...HeroicCondensed.Regular, fontSize: 16, lineHeight: 20 };
const paymentsFont = { ...Georgia.bold, fontSize: 15, lineHeight: 20 };
const bindingFont = { ...Georgia.italic, fontSize: 13, lineHeight: 18 };

const styles = StyleSheet.create({
  box: { gap: 8 },
  waiting: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: 140,
  },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  left: { flex: 1 },
  summary: { width: '66%' },
});
