import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { FoodRecord } from '@/features/park/places/assembleFoods';
import { rawLinkRequest } from '@/navigation/links/linkActions';
import { openDirectly } from '@/navigation/links/openOutside';
import { findWebPage } from '@/navigation/links/webUrl';
import { Button } from '@/ui/buttons/Button';

/** Buttons to call, write to or visit the website of a restaurant. */
export function RestaurantContactButtons({ restaurant }: { restaurant: FoodRecord }) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const { title, pageTitle, details } = restaurant;
  const { phone } = details;
  // Only web addresses are accepted, because other kinds could start a program.
  const website = findWebPage(details.website);
  const report = (label: TextId) =>
    trackingServices.trackRestaurantCTAClick(pageTitle || title, getText(label));

  const call = () => {
    report('FOOD_BUTTON_CALL');
    dispatch(rawLinkRequest(`tel://${phone?.replaceAll(' ', '')}`));
  };
  const visit = () => {
    report('FOOD_BUTTON_VISIT_WEBSITE');
    if (website) void openDirectly(website);
  };
  return (
    <View style={styles.column}>
      {Boolean(phone) && <Button titleId="FOOD_BUTTON_CALL" onPress={call} />}
      {Boolean(website) && (
        <Button
          theme={phone ? 'dark' : 'light'}
          titleId="FOOD_BUTTON_VISIT_WEBSITE"
          onPress={visit}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 20, marginTop: 20, marginHorizontal: 33 },
});
