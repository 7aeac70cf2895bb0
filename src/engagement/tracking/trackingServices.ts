import { pushTracking } from '@/platform/pushTracking';
import type { PushInteraction } from '@/platform/pushTracking.types';

import { adobeAction, adobeState } from './adobeTracking';
import { mapTracking, rideTracking } from './mapTracking';
import { purchaseTracking } from './purchaseTracking';
import { tableBookingTracking } from './tableBookingTracking';
import { filterTrackingParameters } from './trackingParameters';
import { action, namedAction, recordAction } from './trackingRow';
import { upgradeTracking } from './upgradeTracking';

/** Screens, logins, clicks and other small areas. */
const generalTracking = {
  trackScene: (name: string, record?: object) => adobeState(name, filterTrackingParameters(record)),
  trackLogin: namedAction,
  trackSignup: namedAction,
  trackFilter: namedAction,
  trackCTA: namedAction,
  trackProgramme: namedAction,
  trackZul: namedAction,
  trackCameraScan: namedAction,

  trackDownloadRidePhoto: recordAction('download ride photo'),
  trackShareRidePhoto: recordAction('share ride photo'),
  trackAddPass: recordAction('addVeloraCard'),
  trackClick: action(
    'click',
    ({ label, type, ...others }: { label?: string; type?: string; [key: string]: unknown }) => ({
      label,
      type,
      ...others,
    }),
  ),
  trackAssignCard: action('cardAssignment', (cardAssignment: 'self' | 'email' | 'other') => ({
    cardAssignment,
  })),
  trackAddPhoto: action('cardPicture', (cardPicture: 'success' | 'fail') => ({ cardPicture })),
  trackNewsletterSubscribe: () => adobeAction('newsletterSubscribe'),
  trackSingleRideTicketTap: () => adobeAction('singelRideTicketTaps'),
  trackPermissionChange: action('marketingPermissionChange', (permissionChangeType: string) => ({
    permissionChangeType,
  })),
  trackProfileChange: action('profileChange', (profileChangeType: string) => ({
    profileChangeType,
  })),
  trackOutboundLinkClick: action(
    'outbound link click',
    (outboundClickURL: string, outboundClickText?: string) => ({
      outboundClickURL,
      outboundClickText,
    }),
  ),
  trackDiamondCTAClick: action('diamond CTA click', (eventName: string) => ({ eventName })),
  trackToggle: action('toggle', (pageName: string, label: string) => ({ pageName, label })),
  /** The answer itself is not sent. */
  trackAppReviewAnswer: action('appReviewAnswer', (_answer?: unknown) => ({})),
  trackAppReviewReason: action('appReviewReason', (reviewReasonChoice: string, _text?: string) => ({
    reviewReasonChoice,
  })),
  /** Tells the marketing tools that a push message arrived, was shown or was opened. */
  trackPush: (interaction: PushInteraction) => {
    const { broadlogId, deliveryId, action: code } = interaction;
    const rest = filterTrackingParameters({});
    namedAction('tracking', interaction);
    pushTracking.handleTracking({ broadlogId, deliveryId, action: code });
    adobeAction('push_tracking', {
      pushBroadlogId: broadlogId,
      pushDeliveryId: deliveryId,
      pushAction: code,
      action: code,
      ...rest,
    });
    adobeAction('click', { ...rest, logId: broadlogId, deliverId: deliveryId, pushEvent: code });
  },
};

/** Features report what visitors do only with these functions. They return nothing and never throw. */
export const trackingServices = {
  ...generalTracking,
  ...mapTracking,
  ...rideTracking,
  ...upgradeTracking,
  ...purchaseTracking,
  ...tableBookingTracking,
};
