import { DeviceEventEmitter } from 'react-native';

const EVENT = 'sheetOpens';

/** Tells `AboveScreens` when a sheet begins to open. */
export const screenOpenings = {
  report: () => void DeviceEventEmitter.emit(EVENT),
  /** Returns a function that stops listening. */
  listen: (onOpen: () => void) => {
    const subscription = DeviceEventEmitter.addListener(EVENT, onOpen);
    return () => subscription.remove();
  },
};
