import { adobeAction } from './adobeTracking';
import { filterTrackingParameters, type TrackingParameters } from './trackingParameters';

/** Sends an action with the caller's name and parameters. */
export const namedAction = (name: string, record?: object) =>
  adobeAction(name, filterTrackingParameters(record));

/** Creates a function that sends an action. `toParameters` turns its arguments into parameters. */
export const action =
  <Args extends unknown[]>(name: string, toParameters: (...args: Args) => TrackingParameters) =>
  (...args: Args) =>
    namedAction(name, toParameters(...args));

/** Creates a function that sends an action with the caller's parameters. */
export const recordAction = (name: string) => (record?: object) => namedAction(name, record);
