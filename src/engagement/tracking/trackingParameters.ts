import { getCurrentLanguage } from '@/core/language/languageService';

/** The parameters that may be sent to tracking services. All others are removed. */
// prettier-ignore
const TRACKING_PARAMETER_KEYS = [
  'id', 'pageName', 'appLanguage', 'pageCategory', 'filterName', 'filterCategory', 'filterString',
  'state', 'method', 'userID', 'CTAname', 'CTAdestination', 'scanMethod', 'scanResult', 'addMethod',
  'addResult', 'sharePlatform', 'ZULBenefitName', 'ZULBenefitType', 'productName', 'productSKU',
  'productPrice', 'basketId', 'category', 'quantity', 'variant', 'activationDate', 'productType',
  'total', 'tax', 'currency', 'items', 'outboundClickURL', 'outboundClickText', 'eventName',
  'programDay', 'programDate', 'permissionChangeType', 'subscriptionType', 'profileChangeType',
  'paymentMethod', 'subscriptionStartDate', 'cancellationReason', 'cardAssignment', 'cardPicture',
  'appReviewAnswer', 'appReviewReason', 'selectRide', 'selectParticipants', 'checkIn',
  'leaveQueueAmount', 'bookRide', 'clickedRide', 'participantAmount', 'checkInAmount',
  'ridePending', 'deliveryId', 'broadlogId', 'action', 'viewEvent', 'label', 'type',
  'scenarioStepName', 'scenarioName', 'scenarioStep', 'nba', 'clickEvent', 'clickedRestaurant',
  'clickedInformation', 'clickedOther', 'isMap', 'cardUpgradedTo', 'cardUpgradedFrom', 'card',
  'filterChosen', 'pushBroadlogId', 'pushDeliveryId', 'pushAction', 'logId', 'deliverId',
  'pushEvent', 'rideName', '&&products', 'bookingInfo', 'paymentType', 'scanType', 'QRplacement',
  'addOnInfo', 'upgradeTo', 'customerLoyalty', 'upgradeFrom', 'upsaleRideName', 'upsale',
  'upsaleType', 'upgradeInfo', 'timestamp', 'pageType', 'reviewReasonChoice', 'upgradeType',
  'mapCategory', 'inVelora', 'mapInterestType', 'filterLabels', 'filterOrderType', 'product',
  'subscriptionStartData', 'buttonLabel', 'time', 'restaurantName', 'people', 'interestType',
  'clock',
] as const;

type TrackingKey = (typeof TRACKING_PARAMETER_KEYS)[number];
export type TrackingParameters = Partial<Record<TrackingKey, unknown>>;

const allowed: ReadonlySet<string> = new Set(TRACKING_PARAMETER_KEYS);

/** Keeps the allowed keys of a record and adds the app's language. */
export function filterTrackingParameters(
  record: object | undefined,
): TrackingParameters | undefined {
  if (!record) return undefined;
  const kept = Object.entries(record).filter(([key]) => allowed.has(key));
  return { ...Object.fromEntries(kept), appLanguage: getCurrentLanguage() };
}
