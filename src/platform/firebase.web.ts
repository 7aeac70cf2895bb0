import type { Firebase } from './firebase.types';
import { recordCall } from './recordedCalls';

export const firebase: Firebase = {
  logEvent: async (name, parameters) => recordCall('firebase.logEvent', name, parameters),
  setDefaultEventParameters: async (parameters) =>
    recordCall('firebase.setDefaultEventParameters', parameters),
  setUserId: async (id) => recordCall('firebase.setUserId', id),
  setUserProperties: async (properties) => recordCall('firebase.setUserProperties', properties),
  allowAnalytics: async (isAllowed) => recordCall('firebase.allowAnalytics', isAllowed),
  allowAdvertising: async (isAllowed) => recordCall('firebase.allowAdvertising', isAllowed),
};
