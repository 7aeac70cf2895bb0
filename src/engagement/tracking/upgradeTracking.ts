import { namedAction, action } from './trackingRow';

const cardName = (kvr: boolean) => (kvr ? 'KVR' : '365');

/** One step of the upgrade of a season card. */
const step = (kvr: boolean, scenarioStep: number, scenarioStepName: string) => ({
  viewEvent: 'TRUE',
  scenarioStep,
  scenarioStepName,
  scenarioName: `Upgrade ${cardName(kvr)} Card`,
});

const productUpgrade = (products: string, upgradeType: string | null, _purchaseType?: string) => ({
  '&&products': products,
  upgradeType,
});

/** Upgrades of season cards and tour passes. */
export const upgradeTracking = {
  trackUpgradePopUp: action('viewModal', (state: string, label: string) => ({
    state,
    viewEvent: 'TRUE',
    label,
    type: 'modal',
    scenarioStep: 1,
    scenarioStepName: 'Upgrade Modal',
    scenarioName: 'Upgrade Card',
  })),
  trackUpgradePopUpClick: action('click', (state: string, label: string) => ({
    state,
    clickEvent: 'TRUE',
    label,
    type: 'button',
    nba: 'Upgrade Card Click',
  })),
  trackUpgradeRecommendedAction: action('click', (label: string, _hierarchy?: unknown) => ({
    clickEvent: 'TRUE',
    label,
    type: 'button',
    nba: 'Upgrade Card Click',
  })),
  trackUpgradeScene: (kvr: boolean) => {
    namedAction('formStart');
    namedAction('viewPage', step(kvr, 2, `Select ${cardName(kvr)} Card`));
  },
  trackUpgradeSelectCard: action('formInteraction', (kvr: boolean) =>
    step(kvr, 2, 'Select Card type'),
  ),
  trackUpgradePaymentScene: action('viewPage', (kvr: boolean) =>
    step(kvr, 3, 'Choose payment card'),
  ),
  trackUpgradeReciept: (kvr: boolean, currentCard: string, newCard: string) => {
    namedAction('formComplete');
    namedAction('viewPage', { ...step(kvr, 4, 'Receipt page'), card: { newCard, currentCard } });
    namedAction('cardUpgrade', { cardUpgradedTo: newCard, cardUpgradedFrom: currentCard });
  },
  trackQRScan: action('scanQR', (upgradeTo: string) => ({
    upgradeTo,
    scanType: 'Add-on',
    QRplacement: 'wristband',
    addOnInfo: 'Add-on With Wristband',
  })),
  trackQRScanHQF3: action('scanQR', () => ({
    type: 'button',
    label: 'ScanQRSuccess',
    scanType: 'Upgrade via QR',
    upgradeInfo: 'HQF3 Upgrade Varira',
    upgradeType: 'Upgrade via QR',
    timestamp: new Date().toLocaleString(),
  })),
  trackAddOnInApp: action('addOnInApp', (upgradeFrom: string) => ({
    addOnInfo: 'Add-on in App',
    customerLoyalty: 'Return Customers',
    upgradeFrom,
  })),
  trackTourpassUpgradeProductView: action('productView', productUpgrade),
  trackTourpassUpgradeInitiateCheckout: action('initiateCheckout', productUpgrade),
  trackTourpassUpgradeAddToCart: action('addToCart', productUpgrade),
};
