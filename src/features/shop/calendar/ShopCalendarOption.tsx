import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { getFullLocalizedDate } from '@/core/language/dateTexts';
import type { TextId } from '@/core/language/textIds';
import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { isPastDay, isToday, startOfDay } from '@/core/time/dates';
import { isSameDay, parkClock, parkDay } from '@/core/time/parkDay';
import { useMinute } from '@/core/time/useMinute';
import { trackLogShopEvent } from '@/engagement/tracking/shopEvents';
import type { ShopProduct } from '@/features/park/products/assembleProducts';
import { productsSelector } from '@/features/park/products/productsSlice';
import type { OrderLine } from '@/features/shop/basket/assembleBasket';
import { basketSelectors, setSelectedCalendarItem } from '@/features/shop/basket/basketSlice';
import { CategoryRedirectButton } from '@/features/shop/product/CategoryRedirectButton';
import { DateTypeSelector } from '@/features/shop/product/DateTypeSelector';
import type { ProductOptionView } from '@/features/shop/product/productOptions';
import { ProductOptionsSelector } from '@/features/shop/product/ProductOptionsSelector';
import { useViewItem } from '@/features/shop/product/useViewItem';
import { reportedDay } from '@/features/shop/tracking/trackedProducts';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { shopScenes } from '@/navigation/scenes/shopScenes';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';

import { getProductCalendar, type CalendarItem } from './productCalendar';
import { relatedCategoryForDateSelector } from './relatedCategory';

type Props = {
  categoryId: string;
  productOptions: readonly ProductOptionView[];
  /** Keeps the chosen day when the page is closed, because the page below also uses it. */
  disableCalendarReset?: boolean;
};

/** The product that decides on which days the ticket is sold. */
const mainProduct = ({ adultProduct, childProduct }: ProductOptionView) =>
  adultProduct ?? childProduct;

/** Tickets for today are sold until a certain time in the evening. */
const isClosed = (date: number, product: ShopProduct | undefined) =>
  Boolean(product?.cutOffTime && product.cutOffDates?.includes(parkDay(date))) &&
  parkClock(Date.now()) > (product?.cutOffTime ?? '');

/** Lets the user choose a day first and then the tickets for it. */
export function ShopCalendarOption({ categoryId, productOptions, disableCalendarReset }: Props) {
  const dispatch = useAppDispatch();
  // A new day may begin while the page is open, and tickets for today are sold until the evening.
  const today = startOfDay(useMinute()).getTime();
  const calendar = useCalendar(productOptions, today);
  const selected = useEqualSelector(basketSelectors.selectedCalendarItem);
  const related = useEqualSelector(relatedCategoryForDateSelector(categoryId));
  const date = selected?.date;
  const option = selected && findOption(productOptions, selected);
  useFirstDay(calendar, productOptions, disableCalendarReset);

  const [first] = productOptions;
  const viewed = option && date ? option : first;
  useViewItem({
    membership: false,
    products: viewed ? [viewed] : [],
    categoryId,
    dateSelected: option && date ? reportedDay(date) : undefined,
  });

  const chooseDate = () => {
    trackLogShopEvent('choose_date');
    const picker = { calendar, selectedDate: date ?? null, specificDate: true };
    dispatch(appLinkRequest(shopScenes.getSlideDatePickerScene(picker)));
  };
  const closed =
    date !== undefined &&
    isToday(date) &&
    productOptions.some((one) => isClosed(date, mainProduct(one)));

  return (
    <View>
      {calendar.length > 1 && (
        <>
          <TextPlain
            gold
            center
            size="large"
            textId="ShopProductChooseDate"
            textStyle={Georgia.italic}
          />
          <DateTypeSelector selectedDate={date} onPress={chooseDate} />
        </>
      )}
      {calendar.length === 1 && date !== undefined && <Note text={getFullLocalizedDate(date)} />}
      {calendar.length === 0 && <Note textId="NoTicketsNow" />}
      {related && <CategoryRedirectButton relatedCategoryForDate={related} />}
      {option && closed && (
        <Note textId={calendar.length > 1 ? 'AppTicketCutOffTime' : 'NoTicketsNow'} />
      )}
      {option && !closed && (
        <ProductOptionsSelector
          dontTrack
          options={[option]}
          categoryId={categoryId}
          selectedDate={date}
        />
      )}
    </View>
  );
}

const Note = (note: { text?: string; textId?: TextId }) => (
  <TextPlain center size="medium" color={colors.identity.shopGrey} style={styles.note} {...note} />
);

function useCalendar(options: readonly ProductOptionView[], today: number) {
  const basePrices = useAppSelector(productsSelector.basePrices);
  const discountPrices = useAppSelector(productsSelector.overriddenPrices);
  return useMemo(() => {
    const products = options.flatMap((option) => mainProduct(option) ?? []);
    return getProductCalendar(products, basePrices, discountPrices, today);
  }, [options, basePrices, discountPrices, today]);
}

/** The kind of ticket that is sold for the chosen day. It may have been chosen on another page. */
const findOption = (options: readonly ProductOptionView[], { productId, date }: CalendarItem) =>
  options.find((option) => mainProduct(option)?.id === productId) ??
  options.find(
    (option) => date && mainProduct(option)?.redeemableDates.some((day) => isSameDay(day, date)),
  );

/** The only possible day, or the day of the tickets in the basket. */
function findFirstDay(
  calendar: readonly CalendarItem[],
  options: readonly ProductOptionView[],
  lines: readonly OrderLine[],
) {
  if (calendar.length === 1) return calendar[0];
  const products = options.flatMap((one) => [one.optionAdultProductId, one.optionChildProductId]);
  const held = lines.filter(({ productId }) => products.includes(productId));
  return calendar.find(({ date }) => date && held.some((line) => isSameDay(line.date ?? 0, date)));
}

/** Selects a day if the user has not chosen one yet, or if the chosen one is over. */
function useFirstDay(
  calendar: readonly CalendarItem[],
  options: readonly ProductOptionView[],
  disableCalendarReset = false,
) {
  const dispatch = useAppDispatch();
  const lines = useAppSelector(basketSelectors.orderLines);
  const chosen = useAppSelector(basketSelectors.selectedCalendarItem);
  const isOver = isPastDay(chosen?.date);
  const first = chosen && !isOver ? undefined : findFirstDay(calendar, options, lines);
  useEffect(() => {
    if (first || isOver) dispatch(setSelectedCalendarItem(first));
  }, [dispatch, first, isOver]);
  useEffect(
    () => () => {
      if (!disableCalendarReset) dispatch(setSelectedCalendarItem());
    },
    [dispatch, disableCalendarReset],
  );
}

const styles = StyleSheet.create({ note: { marginVertical: 20, marginHorizontal: 33 } });
