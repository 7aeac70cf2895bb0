import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Heading } from '@/ui/text/Heading';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import type { ContentPage } from './contentPage';
import { MediaGallery } from './MediaGallery';

type PageSceneTopProps = {
  page: ContentPage;
  noMedia?: boolean;
};

const MARGIN = 33;
/** Width of a wide letter at half the size of the title, its smallest size. */
const LETTER_WIDTH = 12;
/** Letters that fit on one line at that size. */
const LINE_LENGTH = Math.floor((DISPLAY_WIDTH - 2 * MARGIN) / LETTER_WIDTH);

/** The top of a content page: its pictures, its title and a short introduction. */
export const PageSceneTop = memo(function PageSceneTop({
  page,
  noMedia = false,
}: PageSceneTopProps) {
  const { details } = page;
  const title = page.pageTitle || page.title || '';
  const isLong = title.length > LINE_LENGTH;
  return (
    <View>
      {!noMedia && <MediaGallery page={page} />}
      <View style={styles.texts}>
        <Heading
          center
          adjustsFontSizeToFit
          caps={false}
          size={isLong ? 'large' : 'xl'}
          numberOfLines={isLong ? 3 : 1}
          color={colors.identity.shopGrey}
          title={title}
          textStyle={!isLong && styles.title}
        />
        <ParsedTextHtml
          center
          italic
          color={colors.identity.gold}
          fontSize={18}
          lineHeight={24}
          text={details?.pageManchet || details?.introductionDescription}
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  texts: { marginHorizontal: MARGIN, marginBottom: 20 },
  title: { lineHeight: 45 },
});
