import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '../../core/app/hooks';
import { trackingServices } from '../../engagement/tracking/trackingServices';
import { Picture } from '../../home/content/Picture';
import { reportWithPlace } from '../../map/distance/parkLocation';
import { appLinkRequest } from '../../navigation/links/linkActions';
import { scenes } from '../../navigation/scenes/scenes';
import { ButtonWrapper } from '../../ui/buttons/ButtonWrapper';
import { TextView } from '../../ui/text/TextView';
import { boxShadowSmall } from '../../ui/theme/boxShadow';
import { colors } from '../../ui/theme/colors';
import { Georgia, HeroicCondensed } from '../../ui/theme/fonts';

import type { FoodRecord } from './assembleFoods';
import { getKitchenTypeCategories, getPriceRangeCategories } from './foodCategories';
import { foodSelector } from './foodSlice';

type Props = { restaurant: FoodRecord; isMapView?: boolean };

/** A place to eat in a list; in the map's sheet it opens there. */
export const RestaurantListItem = memo(function RestaurantListItem({
  restaurant,
  isMapView = false,
}: Props) {
  const { id, title, pageTitle, introductionImage, details, categories } = restaurant;
  const dispatch = useAppDispatch();
  const known = useAppSelector(foodSelector.foodCategories);
  const own = known.filter((one) => categories.some(({ categoryId }) => categoryId === one.id));
  const [price] = getPriceRangeCategories(own);
  const kitchens = getKitchenTypeCategories(own).map(({ label }) => label);

  const open = () => {
    const interestType = isMapView ? 'List' : 'Foodlist_alle';
    dispatch(
      appLinkRequest(
        isMapView
          ? scenes.getFoodItemBottomSheetScene(id)
          : scenes.getFoodScene(id, false, interestType),
      ),
    );
    reportWithPlace((inVelora) =>
      trackingServices.trackRestaurant(
        'FOOD_LIST_SCENE',
        title ?? '',
        interestType,
        isMapView,
        inVelora,
      ),
    );
  };
  return (
    <ButtonWrapper testID={title} onPress={open} style={styles.card}>
      <Picture url={introductionImage} style={styles.picture} />
      <View style={styles.texts}>
        <View style={styles.names}>
          <TextView
            caps
            noPadding
            numberOfLines={1}
            text={pageTitle || title}
            colorId="shopGrey"
            font={nameFont}
            style={styles.name}
          />
          {price && <TextView noPadding text={price.label} colorId="shopGrey" font={plainFont} />}
        </View>
        {Boolean(details.pageManchet) && (
          <TextView
            noPadding
            numberOfLines={1}
            text={details.pageManchet}
            colorId="shopGrey"
            font={italicFont}
          />
        )}
        <TextView
          noPadding
          numberOfLines={1}
          text={kitchens.join(' ')}
          colorId="gold"
          font={italicFont}
        />
      </View>
    </ButtonWrapper>
  );
});

const nameFont = { fontFamily: HeroicCondensed.Bold, fontSize: 22, lineHeight: 26 };
const plainFont = { ...Georgia.normal, fontSize: 13, lineHeight: 18 };
const italicFont = { ...Georgia.italic, fontSize: 15, lineHeight: 20 };

const styles = StyleSheet.create({
  card: {
    ...boxShadowSmall,
    marginHorizontal: 20,
    marginBottom: 16,
    borderRadius: 8,
    backgroundColor: colors.identity.white,
  },
  picture: { height: 140, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  texts: { minHeight: 100, justifyContent: 'center', gap: 5, padding: 14 },
  names: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1 },
});
