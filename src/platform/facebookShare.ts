import { facebookSdk } from './facebookSdk';
import type { FacebookShare } from './facebookShare.types';

export const shareOnFacebook: FacebookShare = async (localUrl) => {
  const dialog = facebookSdk()?.ShareDialog;
  const content = { contentType: 'video', video: { localUrl } } as const;
  if (await dialog?.canShow(content)) await dialog?.show(content);
};
