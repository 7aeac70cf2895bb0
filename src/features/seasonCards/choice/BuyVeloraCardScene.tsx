import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { trackLogViewItemList } from '@/engagement/tracking/shopEvents';
import { productsSelector } from '@/features/park/products/productsSlice';
import { listTitleFont } from '@/features/shop/product/productLook';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { setPurchaseContext } from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { TextPlain } from '@/ui/text/TextPlain';
import { useSpokenTitle } from '@/ui/text/useSpokenTitle';
import { colors } from '@/ui/theme/colors';
import { TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';
import { useStatusBar } from '@/ui/theme/useStatusBar';

import { seasonCardPrice } from './seasonCardPrice';
import { SeasonCardTile } from './SeasonCardTile';

type Props = SceneProps<'BUY_VELORA_CARD_SCENE_START'>;

/** The season cards that can be bought. */
export function BuyVeloraCardScene({ route }: Props) {
  const { shopCategoryId, shopCategoryTitle } = route.params ?? {};
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const products = useAppSelector(productsSelector.membershipProducts);
  useStatusBar();
  useEffect(() => {
    dispatch(setPurchaseContext(PURCHASE_FLOW_CONTEXT.MEMBERSHIP));
  }, [dispatch]);
  useViewedList(shopCategoryId, shopCategoryTitle);

  const open = (id: string | undefined) => {
    if (!id) return;
    const scene = revurozavaScenes.getMembershipProductDescriptionScene(id, shopCategoryId);
    dispatch(appLinkRequest(scene));
  };
  return (
    <View style={styles.fill}>
      <SceneBackground />
      <FlatList
        data={products}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <SeasonCardTile hasBanner product={item} onPress={open} />}
        ListHeaderComponent={<Title />}
        contentContainerStyle={[styles.list, { paddingTop: top }]}
      />
    </View>
  );
}

function Title() {
  const getText = useGetText();
  useSpokenTitle(getText('ChooseVeloracardTitle'));
  // The park can leave this text empty.
  const hasText = getText('BuyRevurozavaDescriptionText') !== '';
  return (
    <View style={styles.head}>
      <View style={styles.title}>
        <Img gold imageConfig={images.decorFleurLeft} />
        <TextPlain
          caps
          adjustsFontSizeToFit
          role="heading"
          font={listTitleFont}
          numberOfLines={1}
          textId="ChooseVeloracardTitle"
          color={colors.identity.shopGrey}
          style={styles.name}
        />
        <Img gold imageConfig={images.decorFleurRight} />
      </View>
      {hasText && (
        <TextPlain
          center
          size="medium"
          textId="BuyRevurozavaDescriptionText"
          color={colors.identity.shopGrey}
        />
      )}
    </View>
  );
}

/** Reports the offered season cards to analytics when the list changes. */
function useViewedList(categoryId?: string, categoryTitle?: string) {
  const items = useEqualSelector((state) =>
    productsSelector.membershipProducts(state).map((product) => ({
      item_id: product.plu ?? '',
      item_name: product.title ?? '',
      item_category: categoryTitle ?? 'Other',
      item_category2: 'Subscription' as const,
      price: seasonCardPrice(product)(state),
      quantity: 1,
    })),
  );
  useEffect(() => {
    const list = { item_list_id: categoryId, item_list_name: categoryTitle, items };
    trackLogViewItemList(list);
  }, [items, categoryId, categoryTitle]);
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  /** Space for the tab bar and the floating basket. */
  list: { gap: 10, paddingBottom: TAB_NAVIGATION_HEIGHT + 130 },
  head: { marginTop: 50, marginBottom: 20, marginHorizontal: 20 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  name: { flexShrink: 1 },
});
