import { StyleSheet } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { Button } from '@/ui/buttons/Button';
import { UISelectSlider } from '@/ui/sheets/UISelectSlider';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type Props = { titleId: TextId; textId: TextId; buttonId: TextId; onPress: () => void };

/** A sheet with a message and one button. */
export const MessageSheet = ({ titleId, textId, buttonId, onPress }: Props) => (
  <UISelectSlider contentContainerStyle={styles.panel}>
    <Heading
      center
      adjustsFontSizeToFit
      size="large"
      numberOfLines={2}
      titleId={titleId}
      color={colors.identity.shopGrey}
    />
    <TextPlain center size="medium" textId={textId} color={colors.identity.shopGrey} />
    <Button titleId={buttonId} onPress={onPress} />
  </UISelectSlider>
);

const styles = StyleSheet.create({
  panel: { gap: 20, paddingHorizontal: 33 },
});
