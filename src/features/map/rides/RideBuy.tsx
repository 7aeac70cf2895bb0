import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { fireBaseLogAddToCart } from '@/engagement/tracking/shopEvents';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { Ride } from '@/features/park/places/assembleRides';
import type { ShopProduct } from '@/features/park/products/assembleProducts';
import { displayPrice } from '@/features/park/products/displayPrice';
import { productsSelector } from '@/features/park/products/productsSlice';
import { findUpsellRule, isUpsellRuleActive } from '@/features/shop/product/upsellRule';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { shopScenes } from '@/navigation/scenes/shopScenes';
import { Button } from '@/ui/buttons/Button';
import { TextView } from '@/ui/text/TextView';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

import { getRidePrice } from './rideTicket';

type Props = { ride: Pick<Ride, 'id' | 'title'> };

/** The price of one ride and the button to buy it; nothing if no ticket is sold. */
export function RideBuy({ ride }: Props) {
  const getText = useGetText();
  const ticket = useAppSelector(productsSelector.getShopRide(ride.id));
  const price = useAppSelector(getRidePrice(ride.id));
  const buy = useBuyTicket(ride, ticket, price);
  if (!ticket) return null;
  const words = displayPrice(getText, price, 'RideBuyTicketPrice');
  return (
    <View style={styles.bar}>
      {Boolean(price) && (
        <TextView noPadding text={words} colorId="shopGrey" font={font} style={styles.price} />
      )}
      <Button
        theme="green"
        titleId="RideBuyTicket"
        buttonHeightOverride={50}
        style={styles.button}
        onPress={buy}
      />
    </View>
  );
}

const trackClick = (CTAdestination: string) =>
  trackingServices.trackCTA('CTA clicked', { CTAname: 'Ride buy ticket', CTAdestination });

/** Opens the ticket, or an upsell offer first if the shop has one. */
function useBuyTicket(
  { id, title }: Props['ride'],
  ticket: ShopProduct | undefined,
  price: number | undefined,
) {
  const dispatch = useAppDispatch();
  const rule = useAppSelector(findUpsellRule(ticket?.id));

  return () => {
    if (rule && isUpsellRuleActive(rule)) {
      const offer = { id: rule.id, noMembershipBasket: true, rideId: id };
      trackClick('APP_SHOP_UPSELL_SCENE');
      dispatch(appLinkRequest(shopScenes.getAppShopUpsellScene(offer)));
      return;
    }
    trackClick('RIDE_BUY_TICKET_SCENE');
    fireBaseLogAddToCart({
      currency: 'DKK',
      value: price,
      items: [
        {
          item_id: ticket?.plu || id,
          item_name: title ?? '',
          item_category: 'Ride',
          item_category2: 'Regular',
          price: price ?? null,
          quantity: 1,
        },
      ],
    });
    dispatch(appLinkRequest(scenes.getRideBuyTicketScene(id)));
  };
}

const font = condensed(24, 28);

const styles = StyleSheet.create({
  bar: {
    ...boxShadow,
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: 20,
    padding: 6,
    borderRadius: 31,
    backgroundColor: colors.identity.white,
    elevation: 6,
  },
  price: { marginLeft: 20 },
  button: { height: 50, minWidth: 130, paddingHorizontal: 12 },
});
