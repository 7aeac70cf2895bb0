import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain, type TextPlainProps } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { HeroicCondensed } from '@/ui/theme/fonts';

import { ButtonWrapper } from './ButtonWrapper';

type Props = Pick<TextPlainProps, 'size'> & {
  title?: string;
  titleId?: TextId;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
};

/** A line of text with an arrow, for the less important of two buttons. */
export const ArrowLink = ({ title, titleId, size = 'large', style, onPress }: Props) => (
  <ButtonWrapper style={[styles.row, style]} onPress={onPress}>
    <TextPlain
      caps
      center
      size={size}
      text={title}
      textId={titleId}
      color={colors.identity.shopButtonGrey}
      style={styles.title}
      textStyle={styles.text}
    />
    <View style={styles.disc}>
      <Img imageConfig={images.arrowRight} tintColor={colors.identity.white} width={10} />
    </View>
  </ButtonWrapper>
);

const styles = StyleSheet.create({
  /** High enough to hit with wet fingers. */
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { flexShrink: 1 },
  text: { fontFamily: HeroicCondensed.Bold },
  disc: {
    width: 15,
    height: 15,
    marginLeft: 5,
    top: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.identity.gold,
  },
});
