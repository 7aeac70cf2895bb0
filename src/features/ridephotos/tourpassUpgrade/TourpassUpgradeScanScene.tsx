import { StyleSheet } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppSelector } from '@/core/store/hooks';
import { MitVeloraFlowContexts } from '@/features/account/flow/flowContexts';
import { LogInComponent } from '@/features/account/login/LogInComponent';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { CameraGate } from '@/features/ridephotos/scan/CameraGate';
import { Layout } from '@/ui/layout/Layout';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { QrScanner } from '@/ui/scanner/QrScanner';

import { useUpgradeScan } from './useUpgradeScan';

/** Scans the code of a tour pass that the member wants to upgrade. */
export function TourpassUpgradeScanScene() {
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  return isLoggedIn ? <PassScanner /> : <Visitor />;
}

function PassScanner() {
  const getText = useGetText();
  const { scan, test, isRefused } = useUpgradeScan();
  return (
    <CameraGate refusedId="TourPassScanCameraPermissionError" onTest={test}>
      <QrScanner
        qrLegit={!isRefused}
        titleId="TourPassUpgradeScanner"
        descriptionId="TourPassUpgradeOnboardingText"
        qrMessage={getText('TourPassUpgradeScannerMessage')}
        onQr={scan}
        onTestQr={test}
      />
    </CameraGate>
  );
}

const Visitor = () => (
  <Layout>
    <SceneBackground />
    <OverflowScrollView contentContainerStyle={styles.login}>
      <LogInComponent titleId="MitVeloraLoginMethodTitle" context={MitVeloraFlowContexts.NORMAL} />
    </OverflowScrollView>
  </Layout>
);

const styles = StyleSheet.create({
  login: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 33, paddingVertical: 90 },
});
