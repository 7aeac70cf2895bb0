import { StyleSheet, View } from 'react-native';

import type { TextId } from '../../core/language/textIds';
import { useGetText } from '../../core/language/useGetText';
import { ButtonWrapper } from '../../ui/buttons/ButtonWrapper';
import { images } from '../../ui/images/images';
import { Img } from '../../ui/images/Img';
import { ParsedTextHtml } from '../../ui/text/ParsedTextHtml';
import { colors } from '../../ui/theme/colors';

type Props = {
  accepted: boolean;
  onChange: (accepted: boolean) => void;
  /** HTML; its links open the terms themselves. */
  textId?: TextId;
};

const tags = /<[^>]*>/g;

/** A box to tick beside the terms that it accepts. */
export function AcceptTerms({
  accepted,
  onChange,
  textId = 'PurchaseSummaryAcceptTermsHtml',
}: Props) {
  const getText = useGetText();
  return (
    <View style={styles.row}>
      <ButtonWrapper
        role="checkbox"
        aria-checked={accepted}
        aria-label={getText(textId).replace(tags, '')}
        hitSlop={12}
        style={styles.box}
        onPress={() => onChange(!accepted)}
      >
        {accepted && <Img gold imageConfig={images.smallCheck} />}
      </ButtonWrapper>
      <ParsedTextHtml
        fontSize={14}
        lineHeight={20}
        color={colors.identity.shopGrey}
        textId={textId}
        style={styles.text}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  box: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.identity.gold,
    borderRadius: 4,
    backgroundColor: colors.identity.white,
  },
  text: { flex: 1 },
});
