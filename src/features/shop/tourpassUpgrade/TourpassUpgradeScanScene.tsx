import { StyleSheet } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppSelector } from '@/core/store/hooks';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { LogInComponent } from '@/features/member/gates/LogInComponent';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { CameraGate } from '@/features/ridephotos/scan/CameraGate';
import { Page } from '@/ui/layout/Page';
import { QrScanner } from '@/ui/scanner/QrScanner';

import { useUpgradeScan } from './useUpgradeScan';

/** Scans the code of a tour pass that the member wants to upgrade. */
export function TourpassUpgradeScanScene() {
  const isLoggedIn = useAppSelector(mitVeloraSelector.hasLogin);
  return isLoggedIn ? <PassScanner /> : <Visitor />;
}

function PassScanner() {
  const getText = useGetText();
  const { scan, test, refusalId } = useUpgradeScan();
  return (
    <CameraGate refusedId="TourPassScanCameraPermissionError" onTest={test}>
      <QrScanner
        qrLegit={!refusalId}
        titleId="TourPassUpgradeScanner"
        descriptionId="TourPassUpgradeOnboardingText"
        qrMessage={getText(refusalId ?? 'TourPassUpgradeScannerMessage')}
        onQr={scan}
        onTestQr={test}
      />
    </CameraGate>
  );
}

const Visitor = () => (
  <Page header="floating" style={styles.login}>
    <LogInComponent titleId="MitVeloraLoginMethodTitle" context={MitVeloraFlowContexts.NORMAL} />
  </Page>
);

const styles = StyleSheet.create({ login: { justifyContent: 'center' } });
