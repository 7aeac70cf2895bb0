import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Ride } from '@/features/park/places/assembleRides';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { Separator } from './RideDetails';

/** Facts written by the park's editors, such as the ride's age or speed. */
export const RideFactList = ({ facts }: Pick<Ride, 'facts'>) => (
  <View style={styles.box}>
    {facts
      .filter(({ label, value }) => label || value)
      .map(({ label, value }, index) => (
        <Fragment key={index}>
          <Separator />
          <View style={styles.row}>
            <TextPlain
              bold
              size="medium"
              color={colors.identity.greyLight}
              text={label}
              style={styles.label}
            />
            <TextPlain
              right
              size="medium"
              color={colors.identity.greyLight}
              text={value}
              style={styles.value}
            />
          </View>
        </Fragment>
      ))}
  </View>
);

const styles = StyleSheet.create({
  box: { marginHorizontal: 33 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingVertical: 8 },
  label: { maxWidth: '50%' },
  value: { flexShrink: 1 },
});
