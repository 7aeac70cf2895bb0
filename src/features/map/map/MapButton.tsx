import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import type { ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

type Props = {
  /** Read out by screen readers. */
  titleId: TextId;
  picture: ImageConfig;
  width: number;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
};

/** A round button over the map. */
export function MapButton({ titleId, picture, width, onPress, style }: Props) {
  const getText = useGetText();
  return (
    <ButtonWrapper aria-label={getText(titleId)} onPress={onPress} style={[styles.round, style]}>
      <Img imageConfig={picture} width={width} />
    </ButtonWrapper>
  );
}

const styles = StyleSheet.create({
  round: {
    ...boxShadow,
    position: 'absolute',
    right: 5,
    width: 55,
    height: 55,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: colors.identity.white,
    elevation: 4,
  },
});
