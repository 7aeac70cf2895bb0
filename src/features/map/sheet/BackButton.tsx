import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

/** Goes back in whatever holds the screen: the map's sheet, or the app. */
export function BackButton() {
  const navigation = useNavigation();
  const getText = useGetText();
  return (
    <ButtonWrapper
      aria-label={getText('BACK_BUTTON')}
      hitSlop={8}
      onPress={() => navigation.canGoBack() && navigation.goBack()}
      style={styles.round}
    >
      <Img imageConfig={images.navBackNew} />
    </ButtonWrapper>
  );
}

const styles = StyleSheet.create({
  round: {
    ...boxShadow,
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 21,
    backgroundColor: colors.identity.white,
    elevation: 4,
  },
});
