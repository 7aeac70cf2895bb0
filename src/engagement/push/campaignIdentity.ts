import { isIos } from '@/core/config/buildConfig';
import { getCurrentLanguage } from '@/core/language/languageService';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { adobe } from '@/platform/adobe';
import { crashReporting } from '@/platform/crashReporting';

/** Runs once the campaign tool knows this phone; in a build without the tool, never. */
function whenKnown(errand: (cloudId: string) => void) {
  adobe
    .getCloudId()
    .then((cloudId) => cloudId && errand(cloudId))
    .catch((error: Error) => crashReporting.recordError(error, 'Campaign identity'));
}

/** Where campaigns reach this phone. */
export const setCampaignPushToken = (token: string) =>
  whenKnown(() => adobe.setPushIdentifier(token));

/** Tells the campaign tool whose phone this is, and which language its owner reads. */
export function adobeCampaignCollectPII() {
  whenKnown((marketingCloudId) => {
    const profileId = persistentStorage.profile.get()?.profileId;
    adobe.collectPii({
      pushPlatform: isIos() ? 'apns' : 'fcm',
      marketingCloudId,
      cusAppLanguage: getCurrentLanguage(),
      ...(profileId && { cusConstprofileId: profileId }),
    });
  });
}
