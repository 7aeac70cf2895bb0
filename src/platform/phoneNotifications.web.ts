import type { PhoneNotifications } from './phoneNotifications.types';
import { recordCall } from './recordedCalls';

export const phoneNotifications: PhoneNotifications = {
  show: async (notification) => recordCall('phoneNotifications.show', notification),
  getLaunching: () => undefined,
  listen: () => () => {},
  onDeviceToken: () => () => {},
};
