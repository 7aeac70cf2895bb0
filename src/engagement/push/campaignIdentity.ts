import { isIos } from '@/core/config/buildConfig';
import { getCurrentLanguage } from '@/core/language/languageService';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { adobe } from '@/platform/adobe';
import { crashReporting } from '@/platform/crashReporting';

/** Calls `run` with the id of this phone in the campaign tool. A build without the tool never does. */
function withCloudId(run: (cloudId: string) => void) {
  adobe
    .getCloudId()
    .then((cloudId) => cloudId && run(cloudId))
    .catch((error: unknown) => crashReporting.recordError(error, 'Campaign identity'));
}

/** Sends the push token of this phone to the campaign tool. */
export const setCampaignPushToken = (token: string) =>
  withCloudId(() => adobe.setPushIdentifier(token));

/** Sends the member's id and the language of the app to the campaign tool. */
export function adobeCampaignCollectPII() {
  withCloudId((marketingCloudId) => {
    const profileId = persistentStorage.profile.get()?.profileId;
    adobe.collectPii({
      pushPlatform: isIos() ? 'apns' : 'fcm',
      marketingCloudId,
      cusAppLanguage: getCurrentLanguage(),
      ...(profileId && { cusConstprofileId: profileId }),
    });
  });
}
