import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { keyboard } from '@/platform/keyboard';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { colors } from '@/ui/theme/colors';
import { LARGE_FOOTER_HEIGHT } from '@/ui/theme/metrics';

type Props = {
  titleId: TextId;
  /** Above the title. */
  room: number;
  children: ReactNode;
  /** Lies over the page. */
  overlay: ReactNode;
};

/** A title with a form below it, which stays clear of the keyboard. */
export const FormPage = ({ titleId, room, children, overlay }: Props) => (
  <Layout>
    <SceneBackground />
    <keyboard.ScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingTop: room, paddingBottom: LARGE_FOOTER_HEIGHT }}
    >
      <Heading
        center
        size="large"
        caps={false}
        titleId={titleId}
        color={colors.identity.shopGrey}
        style={styles.title}
      />
      <View style={styles.form}>{children}</View>
    </keyboard.ScrollView>
    {overlay}
  </Layout>
);

const styles = StyleSheet.create({
  title: { paddingHorizontal: 40 },
  form: { marginTop: 20, marginHorizontal: 30 },
});
