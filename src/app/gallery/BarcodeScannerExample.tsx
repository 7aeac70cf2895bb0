import { QrScanner } from '@/ui/scanner/QrScanner';
import { MitVeloraModal } from '@/ui/sheets/MitVeloraModal';

const codeTypes = ['code-128'] as const;
const ignore = () => {};

export const BarcodeScannerExample = () => (
  <MitVeloraModal fullScreen>
    <QrScanner
      isBarcode
      qrLegit
      titleId="VIEW_HEADER_SCAN_SEASON_PASS"
      qrMessage="Hold kameraet hen over stregkoden på dit kort."
      codeTypes={codeTypes}
      onQr={ignore}
    />
  </MitVeloraModal>
);
