import { StyleSheet, View } from 'react-native';

import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';

const stars = [1, 2, 3, 4, 5];

/** A rating of zero to five golden stars. */
export const RideStarsRanking = ({ rate = 0 }: { rate?: number }) => (
  <View accessible role="img" aria-label={`${Math.floor(Math.min(rate, 5))}/5`} style={styles.row}>
    {stars.map((star) =>
      star <= rate ? (
        <Img key={star} gold imageConfig={images.rideStarActive} />
      ) : (
        <Img key={star} imageConfig={images.rideStarInActive} />
      ),
    )}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 3 } });
