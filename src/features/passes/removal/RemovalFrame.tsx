import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { TextId } from '@/core/language/textIds';
import { Button } from '@/ui/buttons/Button';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { TextIconFont } from '@/ui/text/TextIconFont';
import { colors } from '@/ui/theme/colors';

type Props = {
  titleId: TextId;
  /** The same words in every language. */
  button: string;
  onPress: () => unknown;
  children?: ReactNode;
};

/** One sentence and one golden button. */
export function RemovalFrame({ titleId, button, onPress, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingTop: top + 60, paddingBottom: bottom + 30 }]}>
      <SceneBackground />
      <View style={styles.upper}>
        <TextIconFont titleId={titleId} fontSize={32} color={colors.identity.shopGrey} />
      </View>
      <View style={styles.lower}>
        <Button round caps size="button" title={button} onPress={onPress} />
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingHorizontal: 30, backgroundColor: colors.identity.white },
  upper: { flex: 1, justifyContent: 'center' },
  lower: { flex: 1, justifyContent: 'center', gap: 10 },
});
