import { Image } from 'react-native';

import type { BundledPictureType } from './BundledPicture.types';

export const BundledPicture = Image as BundledPictureType;
