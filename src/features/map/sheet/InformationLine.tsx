import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useMinute } from '@/features/home/programme/useMinute';
import { getHoursToday } from '@/features/map/openingHours/openingHours';
import type { OpeningHoursPeriod } from '@/features/map/places/assembleOpeningHoursPeriods';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';

type Props = { periods?: OpeningHoursPeriod[]; distance?: number | null };

function toTime(time: number) {
  const date = new Date(time);
  return `${date.getUTCHours()}.${String(date.getUTCMinutes()).padStart(2, '0')}`;
}

/** Today's opening hours and the distance to a place, if known. */
export function InformationLine({ periods, distance }: Props) {
  const getText = useGetText();
  useMinute();
  const hours = getHoursToday(periods);
  const isNear = Boolean(distance) && distance !== Infinity;
  if (!hours && !isNear) return null;
  return (
    <View style={styles.line}>
      {hours && (
        <View style={styles.part}>
          <Img imageConfig={images.mapOpeningHours} width={20} />
          <TextPlain size="medium" text={`${toTime(hours.from)} - ${toTime(hours.until)}`} />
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
