import type { PushMessage } from '@/platform/pushMessages.types';

/** Opens the link of a push message that the visitor tapped. */
export const handlePushNotificationRequest = (notification: PushMessage) => ({
  type: 'HANDLE_PUSH_NOTIFICATION_REQUEST' as const,
  notification,
});
