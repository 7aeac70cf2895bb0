import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { getDeviceHeight } from '@/core/config/buildConfig';
import type { AppState } from '@/core/store/appState';
import { useAppSelector } from '@/core/store/hooks';
import { createAppSelector } from '@/core/store/select';
import { formatTicketDate } from '@/core/time/formatTicketDate';
import { productsSelector } from '@/features/park/products/productsSlice';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import { Dashes } from '@/features/shop/basket/Dashes';
import { navigationService } from '@/navigation/navigationService';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { Button } from '@/ui/buttons/Button';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { UISelectSlider } from '@/ui/sheets/UISelectSlider';
import { HeadingDecor } from '@/ui/text/HeadingDecor';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed, Georgia } from '@/ui/theme/fonts';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

/** The products of the expired lines, each only once, with the day for which they were valid. */
const expiredProducts = createAppSelector(
  [
    basketSelectors.orderLines,
    productsSelector.allProducts,
    (_: AppState, positions: readonly number[]) => positions,
  ],
  (lines, products, positions) => {
    const expired = positions.flatMap((position) => lines[position] ?? []);
    const sold = products.map(({ id }) => id);
    // The park may no longer sell the product. Its day is shown all the same.
    const ids = new Set([...sold, ...expired.map(({ productId }) => productId)]);
    return [...ids].flatMap((id) => {
      const line = expired.find(({ productId }) => productId === id);
      const { image, title } = products[sold.indexOf(id)] ?? {};
      return line ? { id, image, title, day: formatDay(line.specificValue) } : [];
    });
  },
);

/** A day that cannot be parsed is shown as the server sent it. */
const formatDay = (day = '') =>
  Number.isNaN(Date.parse(day)) ? day : formatTicketDate(Date.parse(day));

/** Lists the tickets whose day has passed. The user must change them before paying. */
export function AppShopExpiredOrderlineScene({
  route,
}: SceneProps<'APP_SHOP_EXPIRED_ORDERLINE_SCENE'>) {
  const products = useAppSelector((state) => expiredProducts(state, route.params.orderlines));
  return (
    <UISelectSlider showBackButton={false} contentContainerStyle={styles.panel}>
      <HeadingDecor
        caps
        large
        descriptionItalic
        descriptionGold={false}
        color={colors.identity.shopGrey}
        titleId="AppShopExpiredOrderlineTitle"
        descriptionId="AppShopExpiredOrderlineDescription"
      />
      <ScrollView style={styles.list}>
        {products.map(({ id, image, title, day }, index) => (
          <Fragment key={id}>
            {index > 0 && <Dashes color={colors.context.rule} width={DISPLAY_WIDTH - 66} />}
            <View style={styles.row}>
              <View style={styles.picture}>
                <ImgNetwork url={image} />
              </View>
              <View style={styles.texts}>
                <TextView
                  caps
                  noPadding
                  numberOfLines={1}
                  text={title}
                  colorId="shopGrey"
                  font={titleFont}
                />
                <TextView noPadding numberOfLines={1} text={day} colorId="gold" font={dayFont} />
              </View>
            </View>
          </Fragment>
        ))}
      </ScrollView>
      <Button
        titleId="AppShopExpiredOrderlineCloseButton"
        style={styles.button}
        onPress={navigationService.goBack}
      />
    </UISelectSlider>
  );
}

const titleFont = condensed(19, 23);
const dayFont = { ...Georgia.italic, fontSize: 14, lineHeight: 18 };

const styles = StyleSheet.create({
  panel: { paddingHorizontal: 33, paddingBottom: 20 },
  list: {
    flexGrow: 0,
    maxHeight: getDeviceHeight() - 420,
    marginTop: 24,
    marginBottom: 30,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.context.rule,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 62 },
  picture: { width: 56, height: 31, overflow: 'hidden', borderRadius: 4 },
  texts: { flex: 1 },
  button: { width: DISPLAY_WIDTH - 66 },
});
