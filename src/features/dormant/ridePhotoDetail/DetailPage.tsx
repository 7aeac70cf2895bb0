import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';

type Props = { titleId: TextId; children: ReactNode };

/** Layout for the page of a photo or video. */
export function DetailPage({ titleId, children }: Props) {
  return (
    <Page header="floating" style={styles.content}>
      <PageTitle size="xl" titleId={titleId} />
      {children}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', gap: 20, paddingHorizontal: 24 },
});
