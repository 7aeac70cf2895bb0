import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { TextId } from '@/core/language/textIds';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';
import { useStatusBar } from '@/ui/theme/useStatusBar';

type Props = {
  titleId: TextId;
  textId?: TextId;
  /** Shows a gold ornament above and below the title. */
  hasOrnaments?: boolean;
  children?: ReactNode;
};

/** The layout of the pages about subscriptions and payment cards. */
export function SubscriptionPage({ titleId, textId, hasOrnaments, children }: Props) {
  const { top } = useSafeAreaInsets();
  useStatusBar();
  return (
    <Layout style={{ paddingTop: top }}>
      <SceneBackground />
      <ScrollView contentContainerStyle={styles.content}>
        {hasOrnaments && (
          <Img gold aria-hidden imageConfig={images.decorFleurUp} style={styles.ornament} />
        )}
        <Heading center caps={false} size="xl" titleId={titleId} color={colors.identity.shopGrey} />
        {hasOrnaments && (
          <Img gold aria-hidden imageConfig={images.decorFleurDown} style={styles.ornament} />
        )}
        {textId && (
          <TextPlain center size="medium" textId={textId} color={colors.identity.shopGrey} />
        )}
        {children}
      </ScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({
  ornament: { alignSelf: 'center', marginBottom: 8 },
  /** Starts below the header's round button. */
  content: { paddingTop: 60, paddingHorizontal: 26, paddingBottom: TAB_NAVIGATION_HEIGHT + 40 },
});
