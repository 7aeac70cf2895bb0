import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isIos } from '@/core/config/buildConfig';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackLogShopEvent } from '@/engagement/tracking/shopEvents';
import type {
  ShopCarouselEntry,
  ShopCategoryLink,
} from '@/features/park/products/assembleCategories';
import { productsSelector } from '@/features/park/products/productsSlice';
import { useMouseDrag } from '@/platform/useMouseDrag';
import { reloadActions } from '@/server/cache/reloadActions';
import { useStaleReload } from '@/server/cache/useStaleReload';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { AppScrollView } from '@/ui/layout/AppScrollView';
import { RefreshControl } from '@/ui/spinner/RefreshControl';
import { Heading } from '@/ui/text/Heading';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';
import { splashBackground } from '@/ui/theme/splashBackground';

import { ShopCarouselItem } from './ShopCarouselItem';
import { ShopCategoryLinkItem } from './ShopCategoryLinkItem';
import { ShopHeader } from './ShopHeader';

const { gold, white } = colors.identity;

/** The names of the groups, in the order of the rows. Rows without a group are not shown. */
const groupsOf = (links: readonly ShopCategoryLink[]) => [
  ...new Set(links.flatMap(({ groupTitle }) => groupTitle || [])),
];

/** The first page of the shop. */
export function ShopProductsScene() {
  const dispatch = useAppDispatch();
  const links = useAppSelector(productsSelector.shopCategoryLinks);
  const entries = useAppSelector(productsSelector.shopCarousel);
  const refresh = useStaleReload('reloadShop');
  const { top } = useSafeAreaInsets();
  useEffect(refresh, [refresh]);
  useFocusEffect(useCallback(() => trackLogShopEvent('shop_view'), []));

  return (
    <AppScrollView
      shop
      backContentHeight={HEADER_HEIGHT}
      backContent={
        <Img aria-hidden imageConfig={images.shopDefaultBackground} style={styles.picture} />
      }
      topContentHeight={HEADER_HEIGHT}
      topContent={
        <View style={[styles.title, { marginTop: top }]}>
          <Img imageConfig={images.decorFleurUp} tintColor={white} />
          <Heading
            bold
            white
            center
            caps={false}
            size="large"
            titleId="ShopEntranceNewTitle"
            style={styles.heading}
          />
          <Img imageConfig={images.decorFleurDown} tintColor={white} />
        </View>
      }
      refreshControl={
        <RefreshControl
          refreshing={false}
          tintColor={isIos() ? 'transparent' : gold}
          onRefresh={() => dispatch(reloadActions.reloadShop())}
        />
      }
    >
      {groupsOf(links).map((group) => (
        <View key={group} style={styles.group}>
          <ShopHeader title={group} />
          {links
            .filter(({ groupTitle }) => groupTitle === group)
            .map((link) => (
              <ShopCategoryLinkItem key={link.id} link={link} />
            ))}
        </View>
      ))}
      {entries.length > 0 && <ShopCarousel entries={entries} />}
    </AppScrollView>
  );
}

function ShopCarousel({ entries }: { entries: readonly ShopCarouselEntry[] }) {
  const row = useRef<ScrollView>(null);
  useMouseDrag(row);
  return (
    <View style={styles.group}>
      <ShopHeader titleId="ShopEntranceOther" />
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.carousel}
      >
        {entries.map((entry) => (
          <ShopCarouselItem key={entry.id} entry={entry} />
        ))}
      </ScrollView>
    </View>
  );
}

const HEADER_HEIGHT = 200;

const styles = StyleSheet.create({
  // Dark until it is loaded, so that the white title can be read.
  picture: { width: DISPLAY_WIDTH, height: 400, backgroundColor: splashBackground },
  title: { height: HEADER_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  heading: { marginVertical: 10, marginHorizontal: 33 },
  group: { marginTop: 30 },
  carousel: { gap: 12, paddingHorizontal: 33, paddingBottom: 20 },
});
