import { Fragment, memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { BuiltInTextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import type { Ride } from '@/features/park/places/assembleRides';
import { images, type ImageConfig } from '@/ui/images/images';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { FactRow } from './FactRow';
import { RideOpeningTimes } from './RideOpeningTimes';
import { RideStarsRanking } from './RideStarsRanking';

type Fact = {
  label: BuiltInTextId;
  icon: ImageConfig;
  value: (ride: Ride, yesNo: (is?: boolean) => string) => string | ReactNode;
  maxLines?: number;
};

/** Editors write "<br>" for a new line in texts that are not HTML. */
const breakLines = (text = '') => text.replace(/\s*<br\s*\/?>\s*/gi, '\n');

const facts: Fact[] = [
  {
    label: 'RIDE_INFO_ACTION',
    icon: images.rideAction,
    value: ({ rideActionRate }) => <RideStarsRanking rate={rideActionRate} />,
  },
  {
    label: 'RIDE_INFO_SPEED',
    icon: images.rideSpeed,
    value: ({ rideSpeedRate }) => <RideStarsRanking rate={rideSpeedRate} />,
  },
  { label: 'RIDE_INFO_AGE', icon: images.rideAge, value: ({ accessAge }) => accessAge },
  {
    label: 'RIDE_INFO_HEIGHT',
    icon: images.rideHeight,
    value: ({ accessMinHeight }) => breakLines(accessMinHeight),
  },
  {
    label: 'RIDE_INFO_FOR_WHEELCHAIR',
    icon: images.rideWheelchair,
    value: ({ accessWheelChair }, yesNo) => yesNo(accessWheelChair),
  },
  {
    label: 'RIDE_INFO_HEALTH',
    icon: images.rideHealth,
    value: ({ accessHealthInformation }, yesNo) => yesNo(accessHealthInformation),
  },
  {
    label: 'RIDE_INFO_PRICE',
    icon: images.ridePrice,
    value: ({ accessPrice = '' }) => accessPrice,
    maxLines: 2,
  },
];

type Props = { ride: Ride; isMapView?: boolean };

/** Rules and facts to know before queueing. Games have no rules. */
export const RideDetails = memo(function RideDetails({ ride, isMapView }: Props) {
  const getText = useGetText();
  if (ride.isGame) return null;
  const yesNo = (is?: boolean) => getText(is ? 'BOOL_YES' : 'BOOL_NO');
  return (
    <View style={styles.box}>
      <Separator />
      {facts.map(({ label, value, ...others }) => {
        const shown = value(ride, yesNo);
        if (shown === undefined || (label === 'RIDE_INFO_AGE' && !shown)) return null;
        return (
          <Fragment key={label}>
            <FactRow {...others} label={getText(label)} value={shown} isMapView={isMapView} />
            <Separator />
          </Fragment>
        );
      })}
      <RideOpeningTimes periods={ride.OpeningHoursPeriods} isMapView={isMapView} />
      <Separator />
      {Boolean(ride.accessNotes) && (
        <TextPlain
          size="intermediate"
          color={colors.identity.greyLight}
          text={breakLines(ride.accessNotes)}
          style={styles.notes}
        />
      )}
    </View>
  );
});

/** A thin line between rows. */
export const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  box: { marginHorizontal: 33, marginBottom: 20 },
  separator: { height: 1, backgroundColor: colors.identity.ivoryDark },
  notes: { marginTop: 14 },
});
