import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { useCameraPermission } from '@/ui/scanner/useCameraPermission';
import { TextPlain } from '@/ui/text/TextPlain';

type Props = {
  /** Shown if the user has not allowed the camera. */
  refusedId: TextId;
  /** Runs when the text is pressed. For development without a camera. */
  onTest: () => void;
  children: ReactNode;
};

/** Renders the scanner only if the camera is allowed and the screen is in front. */
export function CameraGate({ refusedId, onTest, children }: Props) {
  const isAllowed = useCameraPermission();
  const isFocused = useIsFocused();
  if (isAllowed && isFocused) return children;
  return (
    <Layout>
      <SceneBackground theme={isAllowed === false ? 'light' : 'dark'} />
      {isAllowed === false && (
        <ButtonWrapper
          role={undefined}
          accessible={false}
          tabIndex={-1}
          onPress={onTest}
          style={styles.refused}
        >
          <TextPlain center size="medium" textId={refusedId} />
        </ButtonWrapper>
      )}
    </Layout>
  );
}

const styles = StyleSheet.create({
  refused: { flex: 1, justifyContent: 'center', paddingHorizontal: 40 },
});
