import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { Button } from '@/ui/buttons/Button';
import { PageTitle } from '@/ui/text/PageTitle';

type Props = { titleId: TextId; onNo: () => void; onYes: () => void; children?: ReactNode };

/** A question with a "no" and a "yes" button. */
export const ReviewQuestion = ({ titleId, onNo, onYes, children }: Props) => (
  <>
    <PageTitle titleId={titleId} />
    <View style={styles.answers}>
      <Button
        theme="dark"
        titleId="AppConfirmHideMembershipButtonNo"
        outerStyle={styles.answer}
        onPress={onNo}
      />
      <Button
        titleId="AppConfirmHideMembershipButtonYes"
        outerStyle={styles.answer}
        onPress={onYes}
      />
    </View>
    {children}
  </>
);

const styles = StyleSheet.create({
  answers: { flexDirection: 'row', gap: 16, marginTop: 30 },
  answer: { flex: 1 },
});
