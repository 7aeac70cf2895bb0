import { StyleSheet, View } from 'react-native';

import { getDeviceHeight } from '@/core/config/buildConfig';
import type { TextId } from '@/core/language/textIds';
import { Button } from '@/ui/buttons/Button';
import type { ButtonTheme } from '@/ui/buttons/buttonThemes';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

type AlertButton = {
  titleId: TextId;
  /** Replaces the text of `titleId`, for example to include a date. */
  title?: string;
  theme?: ButtonTheme;
  onPress: () => void;
};

type Props = { titleId: TextId; textHtmlId: TextId; buttons: readonly AlertButton[] };

/** A full-screen message or question of the shop. */
export function ShopAlert({ titleId, textHtmlId, buttons }: Props) {
  return (
    <Page header="floating" style={styles.content}>
      <Img aria-hidden imageConfig={images.exclamation} width={PICTURE_SIZE} />
      <PageTitle size="xl" titleId={titleId} style={styles.title} />
      <ParsedTextHtml
        center
        italic
        fontSize={17}
        lineHeight={24}
        color={colors.identity.shopGrey}
        textId={textHtmlId}
      />
      <View style={styles.buttons}>
        {buttons.map((button) => (
          <Button key={button.titleId} {...button} style={styles.button} />
        ))}
      </View>
    </Page>
  );
}

/** Keeps the buttons visible on a small phone. */
const PICTURE_SIZE = Math.min(153, getDeviceHeight() * 0.18);

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  title: { marginTop: 26, marginBottom: 14 },
  buttons: { gap: 20, marginTop: 40 },
  button: { width: DISPLAY_WIDTH - 80 },
});
