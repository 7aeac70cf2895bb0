import { useEffect, useMemo, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { isPastDay, isToday } from '@/core/time/dates';
import { MINUTE } from '@/core/time/durations';
import { trackLogShopEvent } from '@/engagement/tracking/shopEvents';
import type { OrderLine } from '@/features/shop/basket/assembleBasket';
import { basketSelectors, setSelectedCalendarItem } from '@/features/shop/basket/basketSlice';
import type { ShopProduct } from '@/features/shop/catalogue/assembleProducts';
import { CategoryRedirectButton } from '@/features/shop/product/CategoryRedirectButton';
import { DateTypeSelector } from '@/features/shop/product/DateTypeSelector';
import type { ProductOptionView } from '@/features/shop/product/productOptions';
import { ProductOptionsSelector } from '@/features/shop/product/ProductOptionsSelector';
import { useViewItem } from '@/features/shop/product/useViewItem';
import { productsSelector } from '@/features/shop/products/productsSlice';
import { reportedDay } from '@/features/shop/tracking/trackedProducts';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { shopScenes } from '@/navigation/scenes/shopScenes';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';

import { isSameDay, parkClock, parkDay } from './parkDay';
import { getProductCalendar, type CalendarItem } from './productCalendar';
import { relatedCategoryForDateSelector } from './relatedCategory';

type Props = {
  categoryId: string;
  productOptions: readonly ProductOptionView[];
  /** Keeps the chosen day when the page is closed, because the page below also uses it. */
  disableCalendarReset?: boolean;
};

const isLineOf = (option: ProductOptionView) => (line: OrderLine) =>
  line.productId === option.optionAdultProductId || line.productId === option.optionChildProductId;

/** Tickets for today are sold until a certain time in the evening. */
const isClosed = (date: number, product: ShopProduct | undefined) =>
  Boolean(product?.cutOffTime && product.cutOffDates?.includes(parkDay(date))) &&
  parkClock(Date.now()) > (product?.cutOffTime ?? '');

/** Lets the user choose a day first and then the tickets for it. */
export function ShopCalendarOption({ categoryId, productOptions, disableCalendarReset }: Props) {
  const dispatch = useAppDispatch();
  const calendar = useCalendar(productOptions);
  const selected = useEqualSelector(basketSelectors.selectedCalendarItem);
  const lines = useAppSelector(basketSelectors.orderLines);
  const related = useEqualSelector(relatedCategoryForDateSelector(categoryId));
  const date = selected?.date;
  useEveryMinute(date !== undefined && isToday(date));
  const option = findOption(productOptions, selected, lines);
  useFirstDay(calendar, option ? lines.filter(isLineOf(option)) : [], disableCalendarReset);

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
    // The page may have been open since yesterday.
    (isPastDay(date) ||
      (isToday(date) && productOptions.some(({ adultProduct }) => isClosed(date, adultProduct))));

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
      {related && <CategoryRedirectButton relatedCategoryForDate={related} />}
      {option && closed && (
        <TextPlain
          center
          size="medium"
          textId="AppTicketCutOffTime"
          color={colors.identity.shopGrey}
          style={styles.closed}
        />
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

/** Renders every minute, so that the page notices when tickets for today are no longer sold. */
function useEveryMinute(isActive: boolean) {
  const [, draw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!isActive) return;
    const timer = setInterval(draw, MINUTE);
    return () => clearInterval(timer);
  }, [isActive]);
}

function useCalendar(options: readonly ProductOptionView[]) {
  const basePrices = useAppSelector(productsSelector.basePrices);
  const discountPrices = useAppSelector(productsSelector.overriddenPrices);
  return useMemo(() => {
    const products = options.flatMap(({ adultProduct }) => adultProduct ?? []);
    return getProductCalendar(products, basePrices, discountPrices);
  }, [options, basePrices, discountPrices]);
}

/** The kind of ticket that belongs to the chosen day or is in the basket. */
const findOption = (
  options: readonly ProductOptionView[],
  selected: CalendarItem | undefined,
  lines: readonly OrderLine[],
) =>
  options.find((option) => {
    const { optionAdultProductId, adultProduct } = option;
    const date = selected?.date;
    return (
      (selected && optionAdultProductId === selected.productId) ||
      lines.some(isLineOf(option)) ||
      (date && adultProduct?.redeemableDates.some((day) => isSameDay(day, date)))
    );
  });

/** Selects the only possible day, or the day of the tickets in the basket, when the page opens. */
function useFirstDay(
  calendar: readonly CalendarItem[],
  lines: readonly OrderLine[],
  disableCalendarReset = false,
) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (calendar.length === 1) dispatch(setSelectedCalendarItem(calendar[0]));
    const held = lines[0]?.date;
    if (held) {
      const day = calendar.find(({ date }) => date !== undefined && isSameDay(date, held));
      dispatch(setSelectedCalendarItem(day));
    }
    return () => {
      if (!disableCalendarReset) dispatch(setSelectedCalendarItem());
    };
    // Only when the page opens. After that the user chooses.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
}

const styles = StyleSheet.create({ closed: { marginVertical: 20, marginHorizontal: 33 } });
