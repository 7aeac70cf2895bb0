import { Image, ImageBackground } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';

import type { NetworkPictureType } from './NetworkPicture.types';
import { retryLater } from './retryPicture';
import { secureAddress } from './secureAddress';

/** Without a limit, iPhones keep all pictures in memory at full size, and iOS may end the app. */
const MAX_MEMORY_BYTES = 200_000_000;
if (Platform.OS === 'ios') Image.configureCache({ maxMemoryCost: MAX_MEMORY_BYTES });

/**
 * For a view that reports whether its picture has loaded. With `attempt` in its key, the view is
 * replaced by a new one, which loads the picture again.
 */
function useRetries(address: string) {
  const [attempt, setAttempt] = useState(0);
  const stopWaiting = useRef<() => void>(undefined);
  useEffect(() => () => stopWaiting.current?.(), [address]);
  const stop = () => stopWaiting.current?.();
  const failed = () => {
    stop();
    stopWaiting.current = retryLater(address, () => setAttempt((count) => count + 1));
  };
  return { attempt, loaded: stop, failed };
}

export const NetworkPicture: NetworkPictureType = ({ address, onLoad, onError, ...others }) => {
  const Drawn = others.children ? ImageBackground : Image;
  const { attempt, failed, loaded } = useRetries(address);
  return (
    <Drawn
      key={attempt}
      {...others}
      cachePolicy="memory-disk"
      source={secureAddress(address)}
      recyclingKey={address}
      onLoad={(event) => {
        loaded();
        onLoad?.(event);
      }}
      onError={() => {
        failed();
        onError?.();
      }}
    />
  );
};
