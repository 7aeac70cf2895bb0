import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { setBigBasket } from '@/core/config/settingsSlice';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { productsSelector } from '@/features/park/products/productsSlice';
import { ShopCalendarOption } from '@/features/shop/calendar/ShopCalendarOption';
import { ShopHeader } from '@/features/shop/front/ShopHeader';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { PageGone } from '@/ui/content/PageGone';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { usePageRoom } from '@/ui/layout/pageRoom';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { getLongWordWrapProps } from '@/ui/text/longWords';
import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { useStatusBar } from '@/ui/theme/useStatusBar';

import { productPage, productText } from './productLook';
import { findCategory, findProductPage, productOptionsOf } from './productOptions';
import { ProductOptionsSelector } from './ProductOptionsSelector';
import { ProductPicture } from './ProductPicture';
import { useRoomForBasket } from './useRoomForBasket';

/** More options do not fit next to each other. */
const MAX_OPTIONS = 3;

/** The page of one offer in the shop. */
export function ShopCategoryProductScene({ route }: SceneProps<'SHOP_CATEGORY_PRODUCT_SCENE'>) {
  const { id, disableCalendarReset } = route.params;
  const dispatch = useAppDispatch();
  const { paddingTop } = usePageRoom('floating');
  const page = useAppSelector(findProductPage(id));
  const isCategory = Boolean(useAppSelector(findCategory(id)));
  const hasCategories = useAppSelector(productsSelector.shopCategories).length > 0;
  const options = useAppSelector(productOptionsOf(id));
  const isDated = options.some(
    ({ adultProduct, childProduct }) => adultProduct?.specificDate || childProduct?.specificDate,
  );
  const { page: scroller, buttons } = useRoomForBasket();
  useStatusBar();
  useFocusEffect(useCallback(() => () => void dispatch(setBigBasket(false)), [dispatch]));

  if (!page && hasCategories) return <PageGone />;
  return (
    <View style={productPage.fill}>
      <SceneBackground />
      <ScrollView ref={scroller} contentContainerStyle={productPage.content}>
        {page?.productImage ? (
          <ProductPicture url={page.productImage} />
        ) : (
          <View style={{ height: paddingTop }} />
        )}
        <PageTitle
          size="xl"
          {...getLongWordWrapProps(page?.productTitle)}
          title={page?.productTitle}
          style={styles.title}
        />
        <View {...buttons}>
          {isDated ? (
            <ShopCalendarOption
              categoryId={isCategory ? id : ''}
              productOptions={options}
              disableCalendarReset={disableCalendarReset}
            />
          ) : (
            options.length > 0 &&
            options.length <= MAX_OPTIONS && (
              <ProductOptionsSelector options={options} categoryId={id} />
            )
          )}
        </View>
        <Img gold imageConfig={images.decorFleurDown} style={styles.ornament} />
        <Description text={page?.productDescription} info={page?.productInfoText} />
      </ScrollView>
    </View>
  );
}

const Description = ({ text, info }: { text?: string; info?: string }) => (
  <View style={styles.texts}>
    {text && <ParsedTextHtml {...productText} text={text} />}
    {info && (
      <>
        <View style={styles.info}>
          <ShopHeader titleId="ShopProductWorthToKnow" />
        </View>
        <ParsedTextHtml {...productText} text={info} />
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  title: { marginTop: 22, marginBottom: 12, marginHorizontal: 26 },
  ornament: { alignSelf: 'center', marginVertical: 22 },
  texts: { marginHorizontal: 33 },
  info: { marginTop: 26 },
});
