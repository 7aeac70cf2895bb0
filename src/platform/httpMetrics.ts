import type * as Performance from '@react-native-firebase/perf';

import type { HttpMetrics } from './httpMetrics.types';
import { vendorSdk } from './vendorSdk';

const service = vendorSdk('Performance monitoring', 'FIREBASE', () => {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  const sdk = require('@react-native-firebase/perf') as typeof Performance;
  return { sdk, performance: sdk.getPerformance() };
});

/** The maximum length of a value in the service. */
const ATTRIBUTE_LENGTH = 100;

export const httpMetrics: HttpMetrics = {
  start: (address, method) => {
    const loaded = service();
    if (!loaded) return () => {};
    const metric = loaded.sdk.httpMetric(loaded.performance, address, method);
    metric.putAttribute('endpoint', address.slice(0, ATTRIBUTE_LENGTH));
    metric.start();
    return (status) => {
      metric.setHttpResponseCode(status);
      metric.stop();
    };
  },
  allow: (isAllowed) => {
    const loaded = service();
    if (loaded) loaded.performance.dataCollectionEnabled = isAllowed;
  },
};
