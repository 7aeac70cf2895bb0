import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { showAlert } from '@/core/alerts/alerts';
import { getTextWithPlaceholder } from '@/core/language/getText';
import { useLanguage } from '@/core/language/languageService';
import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { useMinute } from '@/core/time/useMinute';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { TextView } from '@/ui/text/TextView';
import { Georgia } from '@/ui/theme/fonts';

import type { FreePlace } from './assembleFreePlaces';
import { BookingButton, PILL_HEIGHT } from './BookingButton';
import { toBookingPage } from './bookingPage';
import { atTime, getParkMinute, toBookingMoment } from './bookingTime';
import { ExpandButton } from './ExpandButton';
import { tableBookingSelector } from './tableBookingSlice';

type Props = {
  placeToken: string | undefined;
  restaurantName?: string;
  interestType?: string;
  /** For cards in the list: shows only the first times until expanded. */
  accordion?: boolean;
};

/** If there are more times than this, only the first `TIMES_WHEN_COLLAPSED` are shown. */
const MAX_TIMES = 4;
const TIMES_WHEN_COLLAPSED = 3;
/** Times per row on the restaurant's page. */
const TIMES_PER_ROW = 4;

/**
 * The available times at a restaurant. They take no taps while the visitor sees another date or
 * number of persons than they are for.
 */
export const TableBookingRow = memo(function TableBookingRow({
  placeToken,
  restaurantName = '',
  interestType,
  accordion = false,
}: Props) {
  const times = useFreeTimes(placeToken);
  const isUpToDate = useAppSelector(tableBookingSelector.isUpToDate);
  const [isOpen, setIsOpen] = useState(false);
  const book = useBooking({ placeToken, restaurantName, interestType, accordion });

  if (times.length === 0) {
    if (!isUpToDate) return <NoAnswer isSilent={accordion} />;
    return accordion ? (
      <NoTimes placeToken={placeToken} textId="TableBookingUnavailableList" />
    ) : (
      <FullyBooked
        placeToken={placeToken}
        restaurantName={restaurantName}
        interestType={interestType}
      />
    );
  }
  const isCollapsible = accordion && times.length > MAX_TIMES;
  const width = { width: accordion ? 63 : 73 };
  const inLastRow = times.length % TIMES_PER_ROW;
  const gaps = accordion || inLastRow === 0 ? 0 : TIMES_PER_ROW - inLastRow;
  return (
    <View style={[styles.row, !accordion && styles.centred]}>
      {(isCollapsible && !isOpen ? times.slice(0, TIMES_WHEN_COLLAPSED) : times).map(
        (free, index) => (
          <BookingButton
            key={index}
            text={free.time}
            disabled={!isUpToDate}
            style={width}
            onPress={() => book(free)}
          />
        ),
      )}
      {Array.from({ length: gaps }, (_, index) => (
        <View key={index} style={width} />
      ))}
      {isCollapsible && <ExpandButton isOpen={isOpen} onPress={() => setIsOpen(!isOpen)} />}
    </View>
  );
});

/** In the list, the header says for all restaurants that the app is searching. */
function NoAnswer({ isSilent }: { isSilent: boolean }) {
  const isSearching = useAppSelector(tableBookingSelector.isSearching);
  return (
    <View style={styles.unknown}>
      {isSearching && !isSilent && <TextView center noPadding textId="LOADING_TEXT" />}
    </View>
  );
}

/** The times found by the last search that are not over. */
function useFreeTimes(placeToken: string | undefined) {
  useMinute();
  const from = useAppSelector(tableBookingSelector.foundFrom) ?? 0;
  const times = useEqualSelector((state) => tableBookingSelector.availableTimes(state, placeToken));
  return times.filter(({ time }) => atTime(from, time) >= getParkMinute());
}

/** Returns a function that opens the booking page for one time. */
function useBooking({ placeToken, restaurantName = '', interestType, accordion }: Props) {
  const dispatch = useAppDispatch();
  const language = useLanguage();
  const from = useAppSelector(tableBookingSelector.from);
  const persons = useAppSelector(tableBookingSelector.persons);
  const sharedPage = useAppSelector((state) => tableBookingSelector.bookingURL(state, placeToken));
  return ({ time, confirmPage }: FreePlace['availableTimes'][number]) => {
    const page = sharedPage || confirmPage;
    if (!page) return void showAlert({ text: 'ErrorTextGeneric' });
    const url = toBookingPage(page, language);
    dispatch(appLinkRequest(scenes.getInAppWebviewScene({ url, disableOpenInBrowser: true })));
    trackingServices.trackTimeCTA(
      restaurantName,
      persons,
      accordion ? 'FOOD_LIST_SCENE' : 'FOOD_SCENE',
      interestType,
      toBookingMoment(atTime(from, time)),
    );
  };
}

function FullyBooked({ placeToken, restaurantName, interestType }: Omit<Props, 'accordion'>) {
  const from = useAppSelector(tableBookingSelector.from);
  const persons = useAppSelector(tableBookingSelector.persons);
  useEffect(() => {
    const moment = toBookingMoment(from);
    trackingServices.trackNoAvailableTimes(
      'FOOD_SCENE',
      restaurantName,
      interestType,
      moment,
      persons,
    );
  }, [restaurantName, interestType, from, persons]);
  return <NoTimes placeToken={placeToken} textId="TableBookingUnavailableDetails" />;
}

/** Says that all tables are taken, or that the group is too large for the restaurant. */
function NoTimes({ placeToken, textId }: { placeToken: string | undefined; textId: TextId }) {
  const getText = useGetText();
  const persons = useAppSelector(tableBookingSelector.persons);
  const max = useAppSelector((state) => tableBookingSelector.personsMax(state, placeToken));
  const text =
    max && persons > max
      ? getTextWithPlaceholder(getText, 'TableBookingGroupTooLarge', 'persons', max)
      : getText(textId);
  return <TextView center noPadding text={text} colorId="shopGrey" font={font} />;
}

const font = { ...Georgia.italic, fontSize: 15, lineHeight: 20 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  unknown: { height: PILL_HEIGHT },
  centred: { justifyContent: 'center' },
});
