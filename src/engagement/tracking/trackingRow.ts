import { adobeAction } from './adobeTracking';
import { filterTrackingParameters, type TrackingParameters } from './trackingParameters';

/** An action whose name and record the caller chooses. */
export const namedAction = (name: string, record?: object) =>
  adobeAction(name, filterTrackingParameters(record));

/** An action of one name; the row says what its arguments become. */
export const action =
  <Args extends unknown[]>(name: string, toParameters: (...args: Args) => TrackingParameters) =>
  (...args: Args) =>
    namedAction(name, toParameters(...args));

/** An action of one name with the caller's own record. */
export const recordAction = (name: string) => (record?: object) => namedAction(name, record);
