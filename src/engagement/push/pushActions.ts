import type { PushMessage } from '@/platform/pushMessages.types';

/** Leads a visitor who has tapped a message to what it is about. */
export const handlePushNotificationRequest = (notification: PushMessage) => ({
  type: 'HANDLE_PUSH_NOTIFICATION_REQUEST' as const,
  notification,
});
