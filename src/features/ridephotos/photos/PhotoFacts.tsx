import { View, type StyleProp, type ViewStyle } from 'react-native';

import { getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import { getCurrentLanguage } from '@/core/language/languageService';
import { PARK_ZONE } from '@/core/time/parkTime';
import { TextPlain } from '@/ui/text/TextPlain';

import type { RidePhoto } from './assembleRidePhotos';

const patterns = { da: 'D. MMM YYYY [kl.] HH.mm', en: 'D MMM YYYY, HH:mm' };

const toTime = ({ takenAt }: RidePhoto) =>
  getTimeZoneFormattedDate(takenAt, PARK_ZONE, patterns[getCurrentLanguage()]);

/** Description of the photo for screen readers. */
export const toPhotoName = (photo: RidePhoto) =>
  [photo.photoSite?.title, toTime(photo)].filter(Boolean).join(', ');

type Props = { photo: RidePhoto; style?: StyleProp<ViewStyle> };

/** The ride and the time of a photo. */
export const PhotoFacts = ({ photo, style }: Props) => (
  <View style={style}>
    {photo.photoSite && (
      <TextPlain bold size="intermediate" numberOfLines={2} text={photo.photoSite.title} />
    )}
    <TextPlain gold size="tiny" text={toTime(photo)} />
  </View>
);
