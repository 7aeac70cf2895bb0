import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { getFullLocalizedDate } from '@/core/language/dateTexts';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { daysUntil, parkWeekday } from '@/core/time/parkDay';
import { trackLogSelectedDateClick } from '@/engagement/tracking/shopEvents';
import { displayPrice } from '@/features/park/products/displayPrice';
import { productsSelector } from '@/features/park/products/productsSlice';
import { setSelectedCalendarItem } from '@/features/shop/basket/basketSlice';
import { reportedDay } from '@/features/shop/tracking/trackedProducts';
import { navigationService } from '@/navigation/navigationService';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed, Georgia } from '@/ui/theme/fonts';

import type { CalendarItem } from './productCalendar';

type Props = {
  item: CalendarItem & { date: number };
  selected: boolean;
  /** The row shows a day. Otherwise it shows a product. */
  specificDate?: boolean;
};

/** One day with its price. A tap selects it. */
export const ShopDatePickerItem = memo(function ShopDatePickerItem({
  item,
  selected,
  specificDate,
}: Props) {
  const { date, productId, price } = item;
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const title = useAppSelector(productsSelector.getProduct(productId))?.title;
  const isWeekend = [0, 6].includes(parkWeekday(date));
  const colorId = selected ? 'gold' : 'shopGrey';
  const choose = () => {
    trackLogSelectedDateClick({
      days_to_visit: daysUntil(date),
      date_selected: reportedDay(date),
    });
    dispatch(setSelectedCalendarItem(item));
    navigationService.goBack();
  };
  return (
    <ButtonWrapper
      role="radio"
      aria-checked={selected}
      style={[styles.row, isWeekend && !selected && styles.weekend, selected && styles.selected]}
      onPress={choose}
    >
      {selected && <Img gold imageConfig={images.smallCheck} />}
      <View style={styles.text}>
        <TextView
          noPadding
          numberOfLines={1}
          adjustsFontSizeToFit
          text={specificDate ? getFullLocalizedDate(date) : title}
          colorId={colorId}
          font={dateFont}
        />
      </View>
      <TextView
        caps
        noPadding
        text={displayPrice(getText, price)}
        colorId={colorId}
        font={priceFont}
      />
    </ButtonWrapper>
  );
});

const dateFont = { ...Georgia.normal, fontSize: 16, lineHeight: 20 };
const priceFont = condensed(18, 22);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 52,
    paddingHorizontal: 33,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: 'transparent',
  },
  weekend: { backgroundColor: colors.context.bgLightTransparent },
  selected: { borderColor: colors.identity.gold },
  text: { flex: 1 },
});
