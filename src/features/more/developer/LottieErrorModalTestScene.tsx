import { StyleSheet } from 'react-native';

import { showAlert } from '@/core/alerts/alerts';
import { errorModals, type ErrorModalKind } from '@/core/alerts/errorModals';
import type { TextId } from '@/core/language/textIds';
import { Button } from '@/ui/buttons/Button';
import { Group } from '@/ui/layout/Group';
import { Page } from '@/ui/layout/Page';
import { Heading } from '@/ui/text/Heading';

const kinds = Object.keys(errorModals) as ErrorModalKind[];

/** For developers: shows each kind of alert. */
export function LottieErrorModalTestScene() {
  // These alerts have no translated texts, so they show the ids.
  const show = (kind: ErrorModalKind) =>
    showAlert({ title: kind as TextId, text: { raw: 'test' }, animation: kind });
  return (
    <Page header="floating" style={styles.content}>
      <Heading center size="large" caps={false} title="Lottie Error Modals" />
      <Group>
        {kinds.map((kind) => (
          <Button
            round={false}
            caps={false}
            size="intermediate"
            key={kind}
            title={`Show ${kind} error modal`}
            onPress={() => show(kind)}
          />
        ))}
      </Group>
    </Page>
  );
}

const styles = StyleSheet.create({ content: { gap: 20 } });
