import type * as Performance from '@react-native-firebase/perf';

import type { HttpMetrics } from './httpMetrics.types';
import { vendorSdk } from './vendorSdk';

const sdk = vendorSdk(
  'Performance monitoring',
  'FIREBASE',
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  () => require('@react-native-firebase/perf') as typeof Performance,
);

/** The maximum length of a value in the service. */
const ATTRIBUTE_LENGTH = 100;

export const httpMetrics: HttpMetrics = {
  start: (address, method) => {
    const loaded = sdk();
    if (!loaded) return () => {};
    const metric = loaded.httpMetric(loaded.getPerformance(), address, method);
    metric.putAttribute('endpoint', address.slice(0, ATTRIBUTE_LENGTH));
    metric.start();
    return (status) => {
      metric.setHttpResponseCode(status);
      metric.stop();
    };
  },
  allow: (isAllowed) => {
    const performance = sdk()?.getPerformance();
    if (performance) performance.dataCollectionEnabled = isAllowed;
  },
};
