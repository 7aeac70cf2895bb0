import { StyleSheet } from 'react-native';

import { getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import { PARK_ZONE } from '@/core/time/parkTime';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { condensed } from '@/ui/theme/fonts';

import { PulsatingView } from './PulsatingView';

/** Shows to the ride's staff when the ticket was used. */
export const FirstUse = ({ time }: { time: number | undefined }) => (
  <PulsatingView style={styles.middle}>
    <Img aria-hidden imageConfig={images.diamond} style={styles.diamond} />
    <TextView
      center
      noPadding
      text={getTimeZoneFormattedDate(time, PARK_ZONE, 'HH:mm')}
      colorId="shopButtonGrey"
      font={font}
    />
  </PulsatingView>
);

const font = condensed(50, 58);

const styles = StyleSheet.create({
  middle: { width: 153, height: 210, alignItems: 'center', justifyContent: 'center' },
  diamond: { position: 'absolute' },
});
