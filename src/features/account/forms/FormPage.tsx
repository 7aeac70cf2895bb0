import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';

type Props = {
  titleId: TextId;
  /** Space above the title, in points. */
  spaceAbove: number;
  children: ReactNode;
  /** Shown on top of the page. */
  overlay: ReactNode;
};

/** A title with a form below it. The keyboard does not cover the form. */
export const FormPage = ({ titleId, spaceAbove, children, overlay }: Props) => (
  <>
    <Page scrolling="form" style={{ paddingTop: spaceAbove }}>
      <PageTitle titleId={titleId} style={styles.title} />
      <View style={styles.form}>{children}</View>
    </Page>
    {overlay}
  </>
);

const styles = StyleSheet.create({
  title: { paddingHorizontal: 10 },
  form: { marginTop: 20 },
});
