import { ScrollView, StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppSelector } from '@/core/store/hooks';
import { parkDay } from '@/core/time/parkDay';
import { productsSelector } from '@/features/park/products/productsSlice';
import { membershipBasketSelectors } from '@/features/seasonCards/basket/membershipBasketSlice';
import { UncertainTotal } from '@/features/shop/basket/UncertainTotal';
import { CalendarButton } from '@/features/shop/product/CalendarButton';
import { productPage, productText } from '@/features/shop/product/productLook';
import { ProductPicture } from '@/features/shop/product/ProductPicture';
import { useRoomForBasket } from '@/features/shop/product/useRoomForBasket';
import { useViewItem } from '@/features/shop/product/useViewItem';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { PageGone } from '@/ui/content/PageGone';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { getLongWordWrapProps } from '@/ui/text/longWords';
import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { useStatusBar } from '@/ui/theme/useStatusBar';

import { SeasonCardBuy } from './SeasonCardBuy';
import { seasonCardPrice, useSeasonCardNotes } from './seasonCardPrice';
import { useLostBasket } from './useLostBasket';
import { useSeasonCardStart } from './useSeasonCardStart';

type Props = SceneProps<'MEMBERSHIP_PRODUCT_DESCRIPTION_SCENE'>;

/** The page of one season card, where the user chooses its start and how many to buy. */
export function MembershipProductDescriptionScene({ route }: Props) {
  const { productId, categoryId } = route.params;
  const getText = useGetText();
  const products = useAppSelector(productsSelector.membershipProducts);
  const product = products.find(({ id }) => id === productId);
  const price = useAppSelector(seasonCardPrice(product));
  const isMonthly = useAppSelector(membershipBasketSelectors.isMonthlyPeriod);
  const { explanation, comingChange } = useSeasonCardNotes(product);
  const start = useSeasonCardStart(product);
  const { page, buttons } = useRoomForBasket();
  useStatusBar();
  useLostBasket();
  useViewItem({
    membership: true,
    products: product ? [product] : [],
    price,
    categoryId,
    dateSelected: start.reportedDate,
  });
  const description = isMonthly
    ? product?.monthlyProductDescription
    : product?.yearlyProductDescription;

  if (!product && products.length > 0) return <PageGone />;
  return (
    <View style={productPage.fill}>
      <SceneBackground />
      <ScrollView ref={page} contentContainerStyle={productPage.content}>
        <ProductPicture url={product?.image} />
        <PageTitle
          size="xl"
          {...getLongWordWrapProps(product?.title)}
          title={product?.title}
          style={styles.title}
        />
        <TextPlain
          center
          size="medium"
          textId="BuyRevurozavaStartDateSelectorText"
          color={colors.identity.shopGrey}
          style={styles.question}
        />
        <CalendarButton
          day={Number(parkDay(Date.now()).slice(-2))}
          title={start.label ?? getText('AppTicketChooseDate')}
          isChosen={Boolean(start.label)}
          onPress={start.choose}
        />
        <View {...buttons}>
          {start.label && <SeasonCardBuy {...{ product, price, categoryId }} />}
        </View>
        <View style={styles.uncertain}>
          <UncertainTotal context="MEMBERSHIP" />
        </View>
        <Img gold imageConfig={images.decorFleurDown} style={styles.ornament} />
        {explanation && (
          <ParsedTextHtml center {...productText} text={explanation} style={styles.text} />
        )}
        {comingChange && (
          <ParsedTextHtml center {...productText} text={comingChange} style={styles.text} />
        )}
        {description && (
          <View style={styles.panel}>
            <ParsedTextHtml {...productText} text={description} />
          </View>
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 22, marginBottom: 6, marginHorizontal: 26 },
  uncertain: { marginHorizontal: 26 },
  question: { marginHorizontal: 26 },
  ornament: { alignSelf: 'center', marginVertical: 18 },
  text: { marginHorizontal: 33, marginBottom: 14 },
  panel: {
    marginHorizontal: 26,
    /** Lists already have a margin below. */
    paddingTop: 16,
    paddingHorizontal: 20,
    borderRadius: 10,
    backgroundColor: colors.identity.white,
  },
});
