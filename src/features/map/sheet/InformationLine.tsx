import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import type { OpeningHoursPeriod } from '@/features/park/openingHours/assembleOpeningHoursPeriods';
import { getCurrentHours, getParkHours } from '@/features/park/openingHours/openingHours';
import { useOpeningHours } from '@/features/park/openingHours/useOpeningHours';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';

type Props = {
  periods?: OpeningHoursPeriod[];
  distance?: number | null;
  /** The place can be open while the park is closed. */
  isOutsidePark?: boolean;
  /** Rides close with the park, restaurants may close later. */
  isRide?: boolean;
};

function toTime(time: number) {
  const date = new Date(time);
  return `${date.getUTCHours()}.${String(date.getUTCMinutes()).padStart(2, '0')}`;
}

/** Today's opening hours and the distance to a place, if known. */
export function InformationLine({ periods, distance, isOutsidePark, isRide }: Props) {
  const getText = useGetText();
  const { day, today, isClosed } = useOpeningHours();
  const hours = getCurrentHours(periods, day);
  const closing = isRide && today ? getParkHours(today).until : Infinity;
  const times = hours && `${toTime(hours.from)} - ${toTime(Math.min(hours.until, closing))}`;
  const isClosedToday = (isClosed(day) && !isOutsidePark) || (hours?.from ?? 0) >= closing;
  const isNear = Boolean(distance) && distance !== Infinity;
  if (!times && !isNear) return null;
  return (
    <View style={styles.line}>
      {times && (
        <View style={styles.part}>
          <Img imageConfig={images.mapOpeningHours} width={20} />
          <TextPlain size="medium" text={isClosedToday ? getText('RideClosed') : times} />
        </View>
      )}
      {isNear && (
        <View style={styles.part}>
          <Img imageConfig={images.mapDistancePin} width={15} />
          <TextPlain size="medium" text={`${distance}${getText('DistanceMeters')}`} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'center', gap: 36, marginBottom: 24 },
  part: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
