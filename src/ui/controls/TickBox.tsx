import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';

type Props = {
  ticked: boolean;
  /** The text beside the box, as HTML. */
  textId: TextId;
  style?: StyleProp<ViewStyle>;
  onChange: (ticked: boolean) => void;
};

/** A checkbox with a text that the user has to accept. */
export function TickBox({ ticked, textId, style, onChange }: Props) {
  const getText = useGetText();
  return (
    <ButtonWrapper
      role="checkbox"
      aria-checked={ticked}
      aria-label={getText(textId).replace(/<[^>]*>/g, '')}
      hitSlop={12}
      style={[styles.box, style]}
      onPress={() => onChange(!ticked)}
    >
      {ticked && <Img gold imageConfig={images.smallCheck} />}
    </ButtonWrapper>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.identity.shopGrey,
    borderRadius: 5,
  },
});
