import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { requestCameraPermission } from '@/core/alerts/devicePermissions';
import { buildConfig, isDev, isIos } from '@/core/config/buildConfig';
import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { haptics } from '@/platform/haptics';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { QrScanner } from '@/ui/scanner/QrScanner';
import { MitVeloraModal } from '@/ui/sheets/MitVeloraModal';
import { TextPlain } from '@/ui/text/TextPlain';

import { addPassResetFlow, addPassSetVisualId } from './addPassSlice';

const codeTypes = ['code-128'] as const;
const PAUSE = 5000;

/** Takes the number of a card, unless another one was taken just now. */
function useTakeCard() {
  const dispatch = useAppDispatch();
  const last = useRef(-PAUSE);
  return (visualId: string) => {
    if (Date.now() - last.current < PAUSE) return false;
    last.current = Date.now();
    dispatch(addPassSetVisualId(visualId));
    dispatch(appLinkRequest(scenes.getAddPassFirstNameScene()));
    return true;
  };
}

/** Reads the number of a card from its back. */
export function ScanSeasonPassScene() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [mayUseCamera, setMayUseCamera] = useState(isIos());
  const take = useTakeCard();
  useEffect(() => {
    dispatch(addPassResetFlow(true));
    void requestCameraPermission().then(setMayUseCamera);
  }, [dispatch]);

  const takeTestCard = (typed?: string) => {
    if (isDev()) take(typed ?? buildConfig.testCardNumber);
  };
  return (
    <MitVeloraModal fullScreen>
      {!mayUseCamera && (
        <ButtonWrapper
          role={undefined}
          accessible={false}
          tabIndex={-1}
          onPress={() => takeTestCard()}
          style={styles.refused}
        >
          <TextPlain center size="medium" textId="TourPassScanCameraPermissionError" />
        </ButtonWrapper>
      )}
      {mayUseCamera && isFocused && (
        <QrScanner
          isBarcode
          qrLegit
          codeTypes={codeTypes}
          titleId="AddPassScanPassTitle"
          onQr={(code) => {
            if (take(code)) haptics.buzz();
          }}
          onTestQr={takeTestCard}
        />
      )}
    </MitVeloraModal>
  );
}

const styles = StyleSheet.create({
  refused: { flex: 1, justifyContent: 'center', paddingHorizontal: 40 },
});
