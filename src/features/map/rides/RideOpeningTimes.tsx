import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useOpeningHours } from '@/features/park/openingHours/useOpeningHours';
import { getWeek } from '@/features/park/openingHours/week';
import type { Ride } from '@/features/park/places/assembleRides';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';

import { FactRow } from './FactRow';

type Props = { periods: Ride['OpeningHoursPeriods']; isMapView?: boolean };

/** Today's opening hours; a tap shows the whole week. */
export function RideOpeningTimes({ periods, isMapView }: Props) {
  const getText = useGetText();
  const [unfolded, setUnfolded] = useState(false);
  const { day: currentDay, whileParkIsOpen } = useOpeningHours();
  const week = getWeek(periods, whileParkIsOpen, currentDay).map((day) => ({
    ...day,
    time: day.time || getText('RideClosed'),
  }));
  const chevron = (
    <View style={{ transform: [{ rotate: unfolded ? '-90deg' : '90deg' }] }}>
      <Img imageConfig={images.chevronRight} tintColor={colors.identity.gold} width={16} />
    </View>
  );
  return (
    <>
      <ButtonWrapper aria-expanded={unfolded} onPress={() => setUnfolded(!unfolded)}>
        <FactRow
          icon={images.rideOpeningHours}
          label={getText('RideOpeningTimes')}
          value={week.find(({ isToday }) => isToday)?.time}
          isMapView={isMapView}
          end={chevron}
        />
      </ButtonWrapper>
      {unfolded && week.length > 0 && (
        <View style={styles.week}>
          {week.map(({ label, time, isToday }, index) => (
            <View key={index} style={[styles.day, index > 0 && styles.line]}>
              <TextView noPadding text={label} font={isToday ? bold : plain} />
              <TextView
                right
                noPadding
                text={time}
                font={isToday ? bold : plain}
                style={styles.time}
              />
            </View>
          ))}
        </View>
      )}
    </>
  );
}

const size = { fontSize: 15, lineHeight: 20 };
const plain = { ...Georgia.normal, ...size };
const bold = { ...Georgia.bold, ...size };

const styles = StyleSheet.create({
  week: { marginBottom: 10, borderRadius: 8, backgroundColor: colors.identity.lightGrey },
  day: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 12,
    marginHorizontal: 14,
    paddingVertical: 10,
  },
  time: { flexShrink: 1 },
  line: { borderTopWidth: 1, borderColor: colors.identity.ivoryDark },
});
