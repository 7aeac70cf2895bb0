import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { buildValues } from '@/core/config/buildConfig';
import { useGetText } from '@/core/language/useGetText';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { openDirectly } from '@/navigation/links/openOutside';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { Button } from '@/ui/buttons/Button';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

/** Explains that large groups must book by e-mail. */
export function FoodMaxPersonsPopUpScene({ route }: SceneProps<'FOOD_MAX_PERSONS_POP_UP_SCENE'>) {
  const navigation = useNavigation();
  const getText = useGetText();
  const { bottom } = useSafeAreaInsets();
  const write = () => {
    trackingServices.trackRestaurantTooManyPersonsPopUpClick(
      route.params.restaurantName,
      getText('TableBookingMaxPersonsEmailButtonText'),
    );
    const subject = encodeURIComponent(getText('TableBookingMaxPersonsEmailSubject'));
    void openDirectly(`mailto:${buildValues.TABLE_BOOKING_EMAIL}?subject=${subject}`);
  };
  return (
    <View role="dialog" aria-modal style={[styles.screen, { paddingBottom: bottom + 40 }]}>
      <View style={styles.card}>
        <SceneBackground />
        <ButtonWrapper
          aria-label={getText('MODAL_CLOSE_BUTTON')}
          onPress={navigation.goBack}
          style={styles.close}
        >
          <Img gold imageConfig={images.cross} />
        </ButtonWrapper>
        <Img gold imageConfig={images.decorFleurUp} />
        <ParsedTextHtml
          center
          color={colors.identity.shopButtonGrey}
          fontSize={15}
          lineHeight={23}
          textId="TableBookingMaxPersonsDescription"
        />
        <Button
          caps
          size="buttonLarger"
          titleId="TableBookingMaxPersonsEmailButtonText"
          style={styles.button}
          onPress={write}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: 40,
    backgroundColor: colors.context.blackTransparent,
  },
  card: {
    ...boxShadow,
    height: 360,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 30,
    padding: 24,
    overflow: 'hidden',
    borderRadius: 20,
    backgroundColor: colors.identity.white,
  },
  close: { position: 'absolute', top: 6, right: 6, padding: 14 },
  button: { paddingHorizontal: 30, borderRadius: 24 },
});
