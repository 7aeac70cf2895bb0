import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { PageTitle } from '@/ui/text/PageTitle';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { colors } from '@/ui/theme/colors';

import { getTitleLook, type ContentPage } from './contentPage';
import { MediaGallery } from './MediaGallery';

type PageSceneTopProps = {
  page: ContentPage;
  noMedia?: boolean;
};

/** The top of a content page: its pictures, its title and a short introduction. */
export const PageSceneTop = memo(function PageSceneTop({
  page,
  noMedia = false,
}: PageSceneTopProps) {
  const { details } = page;
  const title = page.pageTitle || page.title || '';
  return (
    <View>
      {!noMedia && <MediaGallery page={page} />}
      <View style={styles.texts}>
        <PageTitle adjustsFontSizeToFit {...getTitleLook(title)} title={title} />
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
  texts: { marginHorizontal: 33, marginBottom: 20 },
});
