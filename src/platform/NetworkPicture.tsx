import { Image, ImageBackground } from 'expo-image';

import type { NetworkPictureType } from './NetworkPicture.types';

export const NetworkPicture: NetworkPictureType = ({ address, ...others }) => {
  const Drawn = others.children ? ImageBackground : Image;
  return <Drawn {...others} cachePolicy="memory-disk" source={address} recyclingKey={address} />;
};
