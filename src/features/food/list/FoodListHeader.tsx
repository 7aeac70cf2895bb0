import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { searchTables } from '@/features/food/booking/tableBookingActions';
import { TableBookingSearchButtons } from '@/features/food/booking/TableBookingSearchButtons';
import { tableBookingSelector } from '@/features/food/booking/tableBookingSlice';
import { ALL_PLACES, BOOKING, switchFoodTab, type FoodTab } from '@/features/park/places/foodSlice';
import { SwitchSelector } from '@/ui/controls/SwitchSelector';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed, Georgia } from '@/ui/theme/fonts';

/** The tabs of the list, with their names in the usage statistics. */
const tabs = [
  { value: ALL_PLACES, textId: 'TableBookingTabAllRestaurants', trackedName: 'Spisesteder' },
  { value: BOOKING, textId: 'TableBookingTabBooking', trackedName: 'Booking' },
] as const;

/** The header above the restaurants. */
export function FoodListHeader({ isBooking }: { isBooking: boolean }) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const isSearching = useAppSelector(tableBookingSelector.isSearching);
  const choose = (tab: FoodTab) => {
    const { textId, trackedName } = tabs[tab];
    dispatch(switchFoodTab(tab));
    if (tab === BOOKING) dispatch(searchTables());
    trackingServices.trackToggle('FOOD_LIST_SCENE', getText(textId));
    trackingServices.trackScene(`FOOD_LIST_SCENE - ${trackedName}`);
  };
  return (
    <View style={styles.head}>
      <PageTitle titleId="HeaderTitleFoods" />
      <SwitchSelector<FoodTab>
        options={tabs.map(({ value, textId }) => ({ value, label: getText(textId).toUpperCase() }))}
        height={HEIGHT}
        borderRadius={HEIGHT / 2}
        buttonColor={colors.identity.gold}
        backgroundColor={colors.identity.ivory}
        textColor={colors.identity.shopButtonGrey}
        textStyle={styles.label}
        style={styles.switch}
        onPress={choose}
      />
      {isBooking && (
        <>
          <TableBookingSearchButtons pageName="FOOD_LIST_SCENE" interestType="Foodlist_book" />
          <TextView
            center
            noPadding
            numberOfLines={2}
            aria-live="polite"
            textId={isSearching ? 'LOADING_TEXT' : 'TableBookingListInfoBox'}
            colorId="gold"
            font={infoFont}
          />
        </>
      )}
    </View>
  );
}

const HEIGHT = 44;
const infoFont = { ...Georgia.italic, fontSize: 15, lineHeight: 20 };

const styles = StyleSheet.create({
  head: { gap: 16, marginHorizontal: 20, marginBottom: 24 },
  switch: { borderRadius: HEIGHT / 2 },
  label: condensed(20, 24),
});
