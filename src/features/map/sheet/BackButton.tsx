import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { closeByEscape } from '@/platform/keyboardAccess';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

type Props = {
  /**
   * Says where the button leads, for screen readers: the map's own back button may also be visible.
   * Without it, the button closes the screen, and the Escape key presses it.
   */
  target?: TextId;
};

/** Goes back in the navigator that contains the button: the map's sheet or the app. */
export function BackButton({ target }: Props) {
  const navigation = useNavigation();
  const getText = useGetText();
  return (
    <ButtonWrapper
      aria-label={getText('BACK_BUTTON') + (target ? `: ${getText(target)}` : '')}
      hitSlop={8}
      {...(!target && closeByEscape)}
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
