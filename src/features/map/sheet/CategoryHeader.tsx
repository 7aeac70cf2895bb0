import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import { getTextWithPlaceholder } from '@/core/language/getText';
import { useGetText } from '@/core/language/useGetText';
import { useAppSelector } from '@/core/store/hooks';
import { categoryFilters } from '@/features/map/filters/categoryFilters';
import { categoryTitles } from '@/features/map/map/categoryTitles';
import { showSelector } from '@/features/map/map/categoryToShowSlice';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { condensed, Georgia } from '@/ui/theme/fonts';

import { Folding } from './Folding';
import { OrderToggle } from './OrderToggle';

/** Above the list of places: the category, the number of places and the sort order. */
export function CategoryHeader() {
  const getText = useGetText();
  const category = useAppSelector(showSelector.categories);
  const hasDistances = useAppSelector(showSelector.showAlphabetOrDistance);
  const { length: found } = useAppSelector(categoryFilters[category].previewPlaces);
  return (
    <Folding height={hasDistances ? 136 : 74} rest={5}>
      <View style={styles.title}>
        <Img gold imageConfig={images.decorFleurLeft} width={12} />
        <TextView
          caps
          noPadding
          role="heading"
          textId={categoryTitles[category]}
          colorId="shopGrey"
          font={titleFont}
        />
        <Img gold imageConfig={images.decorFleurRight} width={12} />
      </View>
      <TextView
        noPadding
        text={getTextWithPlaceholder(getText, 'FilterBottomsheetResults', 'results', found)}
        colorId="gold"
        font={countFont}
      />
      {hasDistances && (
        <Animated.View entering={FadeIn.duration(300)} style={styles.order}>
          <OrderToggle />
        </Animated.View>
      )}
    </Folding>
  );
}

const titleFont = condensed(28, 32);
const countFont = { ...Georgia.italic, fontSize: 16, lineHeight: 20 };

const styles = StyleSheet.create({
  // Close to the handle, so that both lines are visible above the tab bar when the sheet is at its
  // lowest.
  title: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  order: { marginTop: 12 },
});
