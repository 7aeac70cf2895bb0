import { buildValues } from '@/core/config/buildConfig';
import { images } from '@/ui/images/images';

/** The park's social media, from left to right. */
export const socialLinks = [
  { name: 'Facebook', imageConfig: images.fb, url: buildValues.FACEBOOK_PAGE ?? '' },
  { name: 'YouTube', imageConfig: images.yt, url: buildValues.YOUTUBE_PAGE ?? '' },
  { name: 'Instagram', imageConfig: images.ig, url: buildValues.INSTAGRAM_PAGE ?? '' },
];
