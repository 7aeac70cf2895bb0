import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { Button } from '@/ui/buttons/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { colors } from '@/ui/theme/colors';

type Props = {
  titleId: TextId;
  children: ReactNode;
  /** Shown below the button. */
  footer?: ReactNode;
  /** Shown on top of everything else. */
  overlay?: ReactNode;
  onSave: () => unknown;
};

/** The frame of an editor: a title, the fields and a button to save. */
export function EditorFrame({ titleId, children, footer, overlay, onSave }: Props) {
  const save = useSubmit(onSave);
  return (
    <>
      <Page header="floating" scrolling="form">
        <PageTitle
          adjustsFontSizeToFit
          size="xl"
          numberOfLines={2}
          titleId={titleId}
          color={colors.identity.shopButtonGrey}
          style={styles.title}
        />
        {children}
        <Button titleId="EditSaveButton" outerStyle={styles.save} onPress={save} />
        {footer}
      </Page>
      {overlay}
    </>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 20, paddingBottom: 20 },
  save: { marginTop: 20 },
});
