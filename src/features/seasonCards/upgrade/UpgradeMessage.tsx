import { StyleSheet } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { Button } from '@/ui/buttons/Button';
import type { ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Page } from '@/ui/layout/Page';
import { getLongWordWrapProps } from '@/ui/text/longWords';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';
import { DISPLAY_HEIGHT } from '@/ui/theme/metrics';

type Props = {
  titleId: TextId;
  /** A text in gold, below the title or at the end. */
  accentId: TextId;
  isAccentLast?: boolean;
  textId: TextId;
  buttonId: TextId;
  picture: ImageConfig;
  onPress: () => void;
};

const color = colors.identity.shopGrey;

/** The layout of the offer of an upgrade and of its confirmation. */
export function UpgradeMessage({ titleId, accentId, isAccentLast, textId, ...others }: Props) {
  const { buttonId, picture, onPress } = others;
  const getText = useGetText();
  const accent = (
    <TextPlain gold center size="medium" textId={accentId} textStyle={Georgia.italic} />
  );
  return (
    <Page header="floating" style={styles.content}>
      <PageTitle size="xl" {...getLongWordWrapProps(getText(titleId))} titleId={titleId} />
      {!isAccentLast && accent}
      <Img
        aria-hidden
        imageConfig={picture}
        resizeMode="contain"
        style={{ width: PICTURE_SIZE, height: PICTURE_SIZE }}
      />
      <TextPlain center size="large" textId={textId} color={color} />
      {isAccentLast && accent}
      <Button titleId={buttonId} outerStyle={styles.outer} onPress={onPress} />
    </Page>
  );
}

const PICTURE_SIZE = Math.min(260, DISPLAY_HEIGHT * 0.3);

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 18,
  },
  outer: { alignSelf: 'stretch', marginTop: 14 },
});
