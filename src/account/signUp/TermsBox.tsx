import { StyleSheet, View } from 'react-native';

import type { TextId } from '../../core/language/textIds';
import { useGetText } from '../../core/language/useGetText';
import { ButtonWrapper } from '../../ui/buttons/ButtonWrapper';
import { images } from '../../ui/images/images';
import { Img } from '../../ui/images/Img';
import { ParsedTextHtml } from '../../ui/text/ParsedTextHtml';
import { colors } from '../../ui/theme/colors';
import { DISPLAY_WIDTH } from '../../ui/theme/metrics';

type Props = {
  ticked: boolean;
  /** HTML; its links lead to the terms. */
  textId?: TextId;
  onChange: (ticked: boolean) => void;
};

/** Accepts terms: those of an account, unless others are named. */
export function TermsBox({
  ticked,
  textId = 'MitVeloraCreateAccountTermsAndConditions',
  onChange,
}: Props) {
  const getText = useGetText();
  return (
    <View style={styles.row}>
      <ButtonWrapper
        role="checkbox"
        aria-checked={ticked}
        aria-label={getText(textId).replace(/<[^>]*>/g, '')}
        hitSlop={10}
        style={styles.box}
        onPress={() => onChange(!ticked)}
      >
        {ticked && <Img gold imageConfig={images.smallCheck} />}
      </ButtonWrapper>
      <ParsedTextHtml
        textId={textId}
        color={colors.identity.shopGrey}
        fontSize={13}
        style={styles.text}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    paddingVertical: 25,
  },
  box: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.identity.shopGrey,
    borderRadius: 5,
  },
  text: { flexShrink: 1, maxWidth: DISPLAY_WIDTH * 0.8, marginLeft: 10 },
});
