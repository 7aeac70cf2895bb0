import { View, type StyleProp, type ViewStyle } from 'react-native';

import { getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import { PARK_ZONE } from '@/core/time/parkTime';
import { TextPlain } from '@/ui/text/TextPlain';

import type { RidePhoto } from './assembleRidePhotos';

const toTime = ({ takenAt }: RidePhoto) =>
  getTimeZoneFormattedDate(takenAt, PARK_ZONE, 'DD/MM, YYYY. [kl.] HH.mm');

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
