import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { buildConfig, isDev } from '@/core/config/buildConfig';
import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { haptics } from '@/platform/haptics';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { QrScanner } from '@/ui/scanner/QrScanner';
import { useCameraPermission } from '@/ui/scanner/useCameraPermission';
import { MitVeloraModal } from '@/ui/sheets/MitVeloraModal';
import { TextPlain } from '@/ui/text/TextPlain';

import { addPassResetFlow, addPassSetVisualId } from './addPassSlice';

const codeTypes = ['code-128'] as const;
const SCAN_PAUSE_MS = 5000;

/** Opens the next step for a scanned number. Ignores further scans for 5 s. */
function useScannedNumber() {
  const dispatch = useAppDispatch();
  const lastScanAt = useRef(-SCAN_PAUSE_MS);
  return (visualId: string) => {
    if (Date.now() - lastScanAt.current < SCAN_PAUSE_MS) return false;
    lastScanAt.current = Date.now();
    dispatch(addPassSetVisualId(visualId));
    dispatch(appLinkRequest(scenes.getAddPassFirstNameScene()));
    return true;
  };
}

/** Scans the barcode on the back of a season card. */
export function ScanSeasonPassScene() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isAllowed = useCameraPermission();
  const acceptNumber = useScannedNumber();
  useEffect(() => void dispatch(addPassResetFlow(true)), [dispatch]);

  const acceptTestNumber = (typed?: string) => {
    if (isDev()) acceptNumber(typed ?? buildConfig.testCardNumber);
  };
  return (
    <MitVeloraModal fullScreen>
      {isAllowed === false && (
        <ButtonWrapper
          role={undefined}
          accessible={false}
          tabIndex={-1}
          onPress={() => acceptTestNumber()}
          style={styles.refused}
        >
          <TextPlain center size="medium" textId="TourPassScanCameraPermissionError" />
        </ButtonWrapper>
      )}
      {isAllowed !== false && isFocused && (
        <QrScanner
          isBarcode
          qrLegit
          isAsking={isAllowed === undefined}
          codeTypes={codeTypes}
          titleId="AddPassScanPassTitle"
          onQr={(code) => {
            if (acceptNumber(code)) haptics.buzz();
          }}
          onTestQr={acceptTestNumber}
        />
      )}
    </MitVeloraModal>
  );
}

const styles = StyleSheet.create({
  refused: { flex: 1, justifyContent: 'center', paddingHorizontal: 40 },
});
