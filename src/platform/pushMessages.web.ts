import type { PushMessages } from './pushMessages.types';
import { recordCall } from './recordedCalls';

export const pushMessages: PushMessages = {
  setBackgroundHandler: () => {},
  show: async (notification) => recordCall('pushMessages.show', notification),
};
