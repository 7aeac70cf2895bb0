import { use, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { smallDevice } from '@/core/config/buildConfig';
import type { TextId } from '@/core/language/textIds';
import { useAppSelector } from '@/core/store/hooks';
import { Page } from '@/ui/layout/Page';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { Heading } from '@/ui/text/Heading';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { assignCardSelectors } from './assignCardSlice';
import { InSuccessStack } from './successStack';

type Props = {
  navTitleId: TextId;
  titleId?: TextId;
  bodyId?: TextId;
  /** Shown as a full screen with a header, not as a sheet. */
  hasHeader?: boolean;
  /** These blocks are spread over the height of the page. */
  children: ReactNode;
};

/** Layout of every step: a heading, the card, and the question. */
export function StepPage({ navTitleId, titleId, bodyId, hasHeader, children }: Props) {
  const isBelowHeader = use(InSuccessStack) || hasHeader;
  const { imageUrl } = useAppSelector(assignCardSelectors.passConfig);
  return (
    <Page scrolling="form" header={isBelowHeader ? 'floating' : 'sheet'} style={styles.content}>
      <View style={styles.head}>
        <PageTitle
          adjustsFontSizeToFit
          size={smallDevice ? 'large' : 'xl'}
          numberOfLines={2}
          titleId={navTitleId}
        />
        {imageUrl ? <ImgNetwork url={imageUrl} contentFit="contain" style={styles.card} /> : null}
        {titleId && <Heading center size="medium" titleId={titleId} color={colors.identity.gold} />}
        {bodyId && (
          <TextPlain center size="medium" textId={bodyId} color={colors.identity.shopGrey} />
        )}
      </View>
      {children}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: smallDevice ? 16 : 24,
  },
  head: { gap: smallDevice ? 4 : 10 },
  card: { width: 155, height: 116, alignSelf: 'center' },
});
