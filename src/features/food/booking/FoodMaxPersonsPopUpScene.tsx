import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { buildValues } from '@/core/config/buildConfig';
import { useGetText } from '@/core/language/useGetText';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { openDirectly } from '@/navigation/links/openOutside';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { PopUp } from '@/ui/layout/PopUp';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';

/** Explains that large groups must book by e-mail. */
export function FoodMaxPersonsPopUpScene({ route }: SceneProps<'FOOD_MAX_PERSONS_POP_UP_SCENE'>) {
  const navigation = useNavigation();
  const getText = useGetText();
  const write = () => {
    trackingServices.trackRestaurantTooManyPersonsPopUpClick(
      route.params.restaurantName,
      getText('TableBookingMaxPersonsEmailButtonText'),
    );
    const subject = encodeURIComponent(getText('TableBookingMaxPersonsEmailSubject'));
    void openDirectly(`mailto:${buildValues.TABLE_BOOKING_EMAIL}?subject=${subject}`);
  };
  return (
    <PopUp onClose={navigation.goBack} style={styles.card}>
      <Img gold imageConfig={images.decorFleurUp} />
      <ParsedTextHtml
        center
        color={colors.identity.shopButtonGrey}
        fontSize={15}
        lineHeight={23}
        textId="TableBookingMaxPersonsDescription"
      />
      <Button
        size="buttonLarger"
        titleId="TableBookingMaxPersonsEmailButtonText"
        style={styles.button}
        onPress={write}
      />
    </PopUp>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 0, height: 360, bottom: 20 },
  button: { paddingHorizontal: 30 },
});
