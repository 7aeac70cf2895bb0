import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { reportWithPlace } from '@/features/park/area/parkLocation';
import { Categories, type Category } from '@/features/park/places/categories';
import { headerInset } from '@/platform/headerInset';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images, type ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

import { categoryTitles } from './categoryTitles';
import { setToShow, showSelector } from './categoryToShowSlice';

const items: readonly (readonly [Category, ImageConfig])[] = [
  [Categories.RIDES, images.carousels],
  [Categories.FOOD_AND_DRINK, images.foodAndDrink],
  [Categories.SERVICE, images.service],
  [Categories.SCENES, images.scenes],
];

/** From this width on, an iPhone's header has larger margins at its sides, in points. */
const WIDE = 400;

/** Selects which category the map shows. */
export function CategoryBar() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const { width } = useWindowDimensions();
  const chosen = useAppSelector(showSelector.categories);
  const choose = (category: Category) => {
    if (category === chosen) return;
    dispatch(setToShow(category));
    reportWithPlace((inVelora) => trackingServices.trackMapCategoryChange(category, inVelora));
  };
  return (
    <View role="radiogroup" style={[styles.bar, { width: width - (width < WIDE ? 79 : 87) }]}>
      {items.map(([category, picture]) => (
        <ButtonWrapper
          key={category}
          role="radio"
          aria-checked={category === chosen}
          aria-label={getText(categoryTitles[category])}
          onPress={() => choose(category)}
          style={[styles.item, category !== chosen && styles.faint]}
        >
          <Img imageConfig={picture} width={35} />
        </ButtonWrapper>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...boxShadowSmall,
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    height: 43,
    // With another margin, phones would draw the bar over the back button.
    marginRight: headerInset && 10,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: colors.identity.goldExtraLight,
    backgroundColor: colors.identity.white,
  },
  item: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  faint: { opacity: 0.2 },
});
