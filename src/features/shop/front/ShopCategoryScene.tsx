import { useEffect, useMemo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackLogViewItemList } from '@/engagement/tracking/shopEvents';
import type { ShopCategory, ShopCategoryLink } from '@/features/park/products/assembleCategories';
import { productsSelector } from '@/features/park/products/productsSlice';
import { listTitleFont } from '@/features/shop/product/productLook';
import { CategoryTile } from '@/features/shop/tile/CategoryTile';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { toPrice } from '@/server/records/readers';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { TextPlain } from '@/ui/text/TextPlain';
import { useSpokenTitle } from '@/ui/text/useSpokenTitle';
import { colors } from '@/ui/theme/colors';
import { TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';
import { useStatusBar } from '@/ui/theme/useStatusBar';

/** The offers that a row on the first page of the shop opens. */
export function ShopCategoryScene({ route }: SceneProps<'SHOP_CATEGORY_SCENE'>) {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const links = useAppSelector(productsSelector.shopCategoryLinks);
  const all = useAppSelector(productsSelector.shopCategories);
  const link = links.find(({ id }) => id === route.params.id);
  useSpokenTitle(link?.title);
  const categories = useMemo(
    () => all.filter(({ id }) => link?.categoryIds?.includes(id)),
    [all, link],
  );
  useStatusBar();
  useEffect(() => {
    if (link) trackLogViewItemList(toViewedList(link, categories));
  }, [link, categories]);

  const open = (id: string | undefined) => {
    if (id) dispatch(appLinkRequest(scenes.getShopCategoryProductScene(id)));
  };
  return (
    <View style={styles.fill}>
      <SceneBackground />
      <FlatList
        data={categories}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <CategoryTile category={item} onPress={open} />}
        ListHeaderComponent={<Title text={link?.title} />}
        contentContainerStyle={[styles.list, { paddingTop: top }]}
      />
    </View>
  );
}

const Title = ({ text }: { text?: string }) => (
  <View style={styles.title}>
    <Img gold imageConfig={images.decorFleurLeft} />
    <TextPlain
      caps
      role="heading"
      font={listTitleFont}
      text={text}
      color={colors.identity.shopGrey}
    />
    <Img gold imageConfig={images.decorFleurRight} />
  </View>
);

const toViewedList = (link: ShopCategoryLink, categories: readonly ShopCategory[]) => ({
  item_list_id: link.id,
  item_list_name: link.title,
  items: categories.map((category) => ({
    item_id: category.id,
    item_name: category.tileTitle || 'Other',
    item_category: link.title ?? 'Other',
    item_category2: 'Regular' as const,
    price: toPrice(category.priceAdult) ?? 0,
    quantity: 1,
  })),
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { gap: 10, paddingBottom: TAB_NAVIGATION_HEIGHT + 30 },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    marginTop: 50,
    marginBottom: 20,
  },
});
