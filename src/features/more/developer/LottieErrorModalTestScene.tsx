import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { showErrorTitleTextWithPromise } from '@/core/alerts/alerts';
import { errorModals, type ErrorModalKind } from '@/core/alerts/errorModals';
import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { Button } from '@/ui/buttons/Button';
import { Group } from '@/ui/layout/Group';
import { Layout } from '@/ui/layout/Layout';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';

const kinds = Object.keys(errorModals) as ErrorModalKind[];

/** For developers: every kind of alert once. */
export function LottieErrorModalTestScene() {
  const getText = useGetText();
  const { top } = useSafeAreaInsets();
  // No texts of ours: the alert shows the ids.
  const show = (kind: ErrorModalKind) =>
    showErrorTitleTextWithPromise(getText, kind as TextId, 'test' as TextId, kind);
  return (
    <Layout>
      <SceneBackground />
      <OverflowScrollView contentContainerStyle={[styles.content, { paddingTop: top + 60 }]}>
        <Heading center size="large" caps={false} title="Lottie Error Modals" />
        <Group>
          {kinds.map((kind) => (
            <Button key={kind} title={`Show ${kind} error modal`} onPress={() => show(kind)} />
          ))}
        </Group>
      </OverflowScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({ content: { gap: 20, padding: 20 } });
