import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLanguage } from '@/core/language/languageService';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { MINUTE } from '@/core/time/durations';
import { useMinute } from '@/core/time/useMinute';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { LiveText } from '@/ui/text/LiveText';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

import { BookingButton, PILL_HEIGHT } from './BookingButton';
import { getFirstArrival, getParkMinute, toShortText } from './bookingTime';
import { searchTables } from './tableBookingActions';
import { tableBookingSelector } from './tableBookingSlice';
import { MIN_PERSONS, usePersons, type BookingPage } from './usePersons';

/** The same in Danish and English. */
const PERSONS = 'pers.';

/** Search again when the first time found has been over for this long. */
const OUTDATED_MS = 30 * MINUTE;

/** Selects the number of persons and the time. Each change starts a new search. */
export function TableBookingSearchButtons(page: BookingPage) {
  const dispatch = useAppDispatch();
  const from = useAppSelector(tableBookingSelector.from);
  const hasFailed = useAppSelector(tableBookingSelector.hasSearchFailed);
  const { persons, change } = usePersons(page);
  // Draws again when the language changes, because of the name of the month.
  useLanguage();
  useNewSearchWhenOutdated();
  const chooseTime = () =>
    void dispatch(
      appLinkRequest(
        scenes.getFoodSelectTableBookingTimeScene(page.interestType, page.restaurantName),
      ),
    );
  return (
    <>
      <View style={styles.row}>
        <View style={styles.stepper}>
          <Step sign="−" disabled={persons <= MIN_PERSONS} onPress={() => change(persons - 1)} />
          <LiveText
            center
            noPadding
            numberOfLines={1}
            text={`${persons} ${PERSONS}`}
            colorId="shopGrey"
            font={font}
          />
          <Step sign="+" onPress={() => change(persons + 1)} />
        </View>
        <BookingButton text={toShortText(from)} style={styles.time} onPress={chooseTime} />
      </View>
      {hasFailed && (
        <BookingButton textId="FAILED_TO_LOAD_BUTTON" onPress={() => dispatch(searchTables())} />
      )}
    </>
  );
}

/** The visitor may look at the same results for hours, or come back to them the next day. */
function useNewSearchWhenOutdated() {
  const dispatch = useAppDispatch();
  useMinute();
  const found = useAppSelector(tableBookingSelector.foundFrom);
  const isOutdated = found !== undefined && getParkMinute() - getFirstArrival(found) > OUTDATED_MS;
  useEffect(() => {
    if (isOutdated) dispatch(searchTables());
  }, [dispatch, isOutdated]);
}

type StepProps = { sign: string; disabled?: boolean; onPress: () => void };

const Step = ({ sign, disabled, onPress }: StepProps) => (
  <ButtonWrapper
    aria-label={`${sign} ${PERSONS}`}
    disabled={disabled}
    hitSlop={8}
    onPress={onPress}
    style={styles.step}
  >
    <View style={[styles.bar, disabled && styles.off]} />
    {sign === '+' && <View style={[styles.bar, styles.upright]} />}
  </ButtonWrapper>
);

const font = condensed(20, 24);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  stepper: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: PILL_HEIGHT,
    borderRadius: PILL_HEIGHT / 2,
    borderWidth: 1,
    borderColor: colors.identity.gold,
    backgroundColor: colors.identity.white,
  },
  time: { flex: 1 },
  step: { width: 30, height: PILL_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  bar: { position: 'absolute', width: 14, height: 2, backgroundColor: colors.identity.gold },
  upright: { transform: [{ rotate: '90deg' }] },
  off: { backgroundColor: colors.identity.greyUltraLight },
});
