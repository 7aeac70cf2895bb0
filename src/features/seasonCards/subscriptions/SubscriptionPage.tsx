import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type Props = {
  titleId: TextId;
  textId?: TextId;
  /** Shows a gold ornament above and below the title. */
  hasOrnaments?: boolean;
  children?: ReactNode;
};

/** The layout of the pages about subscriptions and payment cards. */
export function SubscriptionPage({ titleId, textId, hasOrnaments, children }: Props) {
  return (
    <Page header="floating" style={styles.content}>
      {hasOrnaments && (
        <Img gold aria-hidden imageConfig={images.decorFleurUp} style={styles.ornament} />
      )}
      <PageTitle size="xl" titleId={titleId} />
      {hasOrnaments && (
        <Img gold aria-hidden imageConfig={images.decorFleurDown} style={styles.ornament} />
      )}
      {textId && (
        <TextPlain center size="medium" textId={textId} color={colors.identity.shopGrey} />
      )}
      {children}
    </Page>
  );
}

const styles = StyleSheet.create({
  ornament: { alignSelf: 'center', marginBottom: 8 },
  content: { paddingHorizontal: 26 },
});
