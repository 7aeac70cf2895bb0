import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { Button } from '@/ui/buttons/Button';
import { Page } from '@/ui/layout/Page';
import { TextIconFont } from '@/ui/text/TextIconFont';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type Props = {
  titleId: TextId;
  text?: string;
  /** Button text. It is the same in every language. */
  button: string;
  onPress: () => unknown;
  children?: ReactNode;
};

/** Layout of the removal screens: a sentence and a golden button. */
export function RemovalFrame({ titleId, text, button, onPress, children }: Props) {
  return (
    <Page header="floating" scrolling="never">
      <View style={styles.upper}>
        <TextIconFont titleId={titleId} fontSize={32} color={colors.identity.shopGrey} />
        <TextPlain center size="medium" text={text} color={colors.identity.shopGrey} />
      </View>
      <View style={styles.lower}>
        <Button title={button} onPress={onPress} />
        {children}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  upper: { flex: 1, justifyContent: 'center', gap: 16 },
  lower: { flex: 1, justifyContent: 'center', gap: 10 },
});
