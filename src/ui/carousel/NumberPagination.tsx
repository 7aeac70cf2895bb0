import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useLanguage } from '@/core/language/languageService';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';

import { carouselSteps } from './carouselSteps';

type Props = {
  /** Starts at 0. */
  index: number;
  count: number;
  /** Brings another item to the front. Screen readers cannot swipe through the items themselves. */
  onMove: (index: number) => void;
  style?: StyleProp<ViewStyle>;
};

/** Shows the position, such as "2 af 5", between two ornaments. */
export function NumberPagination({ index, count, onMove, style }: Props) {
  const of = useLanguage() === 'en' ? 'of' : 'af';
  if (count < 2) return null;
  return (
    <View {...carouselSteps({ index, count, between: of, onMove })} style={[styles.row, style]}>
      <Img gold aria-hidden imageConfig={images.decorFleurLeft} width={16} />
      {/* An iPhone would say it twice. */}
      <View accessibilityElementsHidden>
        <TextPlain gold center size="medium" text={`${index + 1} ${of} ${count}`} />
      </View>
      <Img gold aria-hidden imageConfig={images.decorFleurRight} width={16} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: 101,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'center',
  },
});
