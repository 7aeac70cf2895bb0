import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { TextId } from '@/core/language/textIds';
import { keyboard } from '@/platform/keyboard';
import { Button } from '@/ui/buttons/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { colors } from '@/ui/theme/colors';
import { TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';

type Props = {
  titleId: TextId;
  children: ReactNode;
  /** Stands after the button. */
  footer?: ReactNode;
  /** Lies over everything. */
  overlay?: ReactNode;
  onSave: () => unknown;
};

/** A question about the member, the field for its answer, and a button that saves it. */
export function EditorFrame({ titleId, children, footer, overlay, onSave }: Props) {
  const { top } = useSafeAreaInsets();
  const save = useSubmit(onSave);
  return (
    <Layout>
      <SceneBackground />
      <keyboard.ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingTop: top + 60 }]}
      >
        <Heading
          center
          adjustsFontSizeToFit
          size="xl"
          caps={false}
          numberOfLines={2}
          titleId={titleId}
          color={colors.identity.shopButtonGrey}
          style={styles.title}
        />
        {children}
        <Button
          round
          caps
          size="button"
          titleId="EditSaveButton"
          outerStyle={styles.save}
          onPress={save}
        />
        {footer}
      </keyboard.ScrollView>
      {overlay}
    </Layout>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 30, paddingBottom: TAB_NAVIGATION_HEIGHT + 30 },
  title: { paddingHorizontal: 20, paddingBottom: 20 },
  save: { marginTop: 20 },
});
