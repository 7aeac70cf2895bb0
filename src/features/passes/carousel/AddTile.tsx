import { StyleSheet } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type Props = { titleId: TextId; width: number; height: number; onPress: () => void };

/** The last tile of a stack, with which the user adds a card or ticket. */
export const AddTile = ({ titleId, width, height, onPress }: Props) => (
  <ButtonWrapper onPress={onPress} style={[styles.tile, { width, height }]}>
    <TextPlain
      center
      size="large"
      textId={titleId}
      color={colors.identity.shopGrey}
      style={{ maxWidth: width * 0.7 }}
    />
    <Img gold aria-hidden imageConfig={images.circlePlusSolid} />
  </ButtonWrapper>
);

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.identity.gold,
    borderRadius: 12,
    backgroundColor: colors.identity.white,
  },
});
