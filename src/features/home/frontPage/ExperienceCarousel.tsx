import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useEqualSelector } from '@/core/store/hooks';
import { Carousel } from '@/ui/carousel/Carousel';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { EXPERIENCE_ITEM_HEIGHT, ExperienceItem } from './ExperienceItem';
import { homeSelector } from './homeSlice';

const SIDE_MARGIN = 22;
const WIDTH = DISPLAY_WIDTH - 2 * SIDE_MARGIN;

/**
 * Picture tiles that open other parts of the app. A single tile has the full width; more than two
 * can be swiped.
 */
export const ExperienceCarousel = memo(function ExperienceCarousel() {
  const experiences = useEqualSelector(homeSelector.inAppExperiences);
  const shown = (experiences ?? []).filter(({ image }) => image);
  if (shown.length === 0) return null;
  const itemWidth = shown.length === 1 ? WIDTH : WIDTH / 2;
  return (
    <View style={styles.box}>
      {shown.length > 2 ? (
        <Carousel
          items={shown}
          itemWidth={itemWidth}
          height={EXPERIENCE_ITEM_HEIGHT}
          sideSpace={SIDE_MARGIN}
          keyOf={({ id }) => id}
          renderItem={(item) => <ExperienceItem item={item} width={itemWidth} />}
        />
      ) : (
        <View style={styles.row}>
          {shown.map((item) => (
            <ExperienceItem key={item.id} item={item} width={itemWidth} />
          ))}
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  box: { marginBottom: 40 },
  row: { flexDirection: 'row', marginHorizontal: SIDE_MARGIN },
});
