import { StyleSheet } from 'react-native';

import { MitVeloraFlowContexts } from '../../account/flow/flowContexts';
import { LogInComponent } from '../../account/login/LogInComponent';
import { mitVeloraSelector } from '../../account/mitVeloraSlice';
import { useAppSelector } from '../../core/app/hooks';
import { useGetText } from '../../core/language/useGetText';
import { Layout } from '../../ui/layout/Layout';
import { OverflowScrollView } from '../../ui/layout/OverflowScrollView';
import { SceneBackground } from '../../ui/layout/SceneBackground';
import { QrScanner } from '../../ui/scanner/QrScanner';
import { CameraGate } from '../scan/CameraGate';

import { useUpgradeScan } from './useUpgradeScan';

/** Reads the number of a tour pass that is to become a better one. */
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
