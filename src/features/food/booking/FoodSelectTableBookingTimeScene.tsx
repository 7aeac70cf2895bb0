import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useLanguage } from '@/core/language/languageService';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { Button } from '@/ui/buttons/Button';
import { DateTimeWheel } from '@/ui/forms/dateTimeWheel';
import { useSubmit } from '@/ui/forms/useSubmit';
import { UISelectSlider } from '@/ui/sheets/UISelectSlider';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

import {
  FIRST_HOUR,
  getFirstArrival,
  getParkMinute,
  LAST_HOUR,
  toBookable,
  toBookingMoment,
} from './bookingTime';
import { setTableBookingTime, tableBookingSelector } from './tableBookingSlice';

const MONTHS_AHEAD = 8;

function getLatest() {
  const latest = new Date(getParkMinute());
  latest.setUTCMonth(latest.getUTCMonth() + MONTHS_AHEAD);
  return latest;
}

/** Lets the visitor choose the date and time for a table. */
export function FoodSelectTableBookingTimeScene({
  route,
}: SceneProps<'FOOD_SELECT_TABLE_BOOKING_TIME_SCENE'>) {
  const { restaurantName, trackingInterestType } = route.params;
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const getText = useGetText();
  const isDanish = useLanguage() === 'da';
  const { width } = useWindowDimensions();
  const from = useAppSelector(tableBookingSelector.from);
  const [earliest] = useState(() => getFirstArrival(getParkMinute()));
  const [latest] = useState(getLatest);
  const [chosen, setChosen] = useState(() => toBookable(Math.max(getFirstArrival(from), earliest)));

  const confirm = useSubmit(() => {
    dispatch(setTableBookingTime(chosen));
    trackingServices.trackChooseTime(
      'FOOD_SELECT_TABLE_BOOKING_TIME_SCENE',
      restaurantName,
      trackingInterestType,
      toBookingMoment(chosen),
    );
    navigation.goBack();
  });
  return (
    <UISelectSlider contentContainerStyle={styles.panel}>
      <PageTitle
        style={styles.title}
        adjustsFontSizeToFit
        size="xl"
        numberOfLines={2}
        titleId="TableBookingDateTimePickerTitle"
      />
      <TextPlain center size="medium" textId="TableBookingDateTimePickerDescription" />
      <View style={styles.wheel}>
        <DateTimeWheel
          date={new Date(chosen)}
          earliest={new Date(earliest)}
          latest={latest}
          hours={[FIRST_HOUR, LAST_HOUR]}
          locale={isDanish ? 'da_DK' : 'en_US'}
          width={width - 40}
          name={getText('TableBookingDateTimePickerTitle')}
          onChange={(date) => setChosen(toBookable(date.getTime()))}
        />
      </View>
      <View style={styles.bar}>
        <Button titleId="TableBookingDateTimePickerShowResults" onPress={confirm} />
      </View>
    </UISelectSlider>
  );
}

const styles = StyleSheet.create({
  panel: { paddingBottom: 0, borderTopLeftRadius: 40, borderTopRightRadius: 40 },
  title: { marginHorizontal: 24, marginBottom: 10 },
  wheel: { alignItems: 'center', marginHorizontal: 20, marginVertical: 30 },
  bar: {
    ...boxShadowSmall,
    height: 100,
    justifyContent: 'center',
    paddingHorizontal: 33,
    backgroundColor: colors.identity.white,
  },
});
