import type { FacebookShare } from './facebookShare.types';
import { recordCall } from './recordedCalls';

export const shareOnFacebook: FacebookShare = async (localUrl) =>
  recordCall('facebook.share', localUrl);
