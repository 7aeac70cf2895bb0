import { createGetText, type GetText } from '@/core/language/getText';
import { crashReporting } from '@/platform/crashReporting';
import { permissions } from '@/platform/permissions';
import type { Rationale } from '@/platform/permissions.types';
import { perRun } from '@/platform/perRun';

/** The explanations that are used until the app's texts are loaded. */
const firstTexts = {
  permission_camera_rationale_title: 'Adgang til kameraet',
  permission_camera_rationale:
    'Vi skal bruge det til at scanne koder og tage fotoet til dit årskort.',
  permission_write_disk_rationale_title: 'Adgang til fildrev',
  permission_write_disk_rationale_text: 'Dit fildrev skal bruges til at gemme billeder.',
};

const thisRun = perRun(() => ({ getText: createGetText(firstTexts) }));

/** Called when the app's texts are loaded, and again when the language changes. */
export const setGetTextForPermissions = (installed: GetText) => {
  thisRun().getText = installed;
};

type Ask = (rationale: Rationale) => Promise<boolean>;

/** When the phone cannot ask, the permission counts as refused. */
const request =
  (ask: Ask, titleId: keyof typeof firstTexts, textId: keyof typeof firstTexts) => () =>
    ask({
      title: thisRun().getText(titleId),
      message: thisRun().getText(textId),
      buttonPositive: 'OK',
    }).catch((error: Error) => {
      crashReporting.recordError(error, 'Permission');
      return false;
    });

export const requestCameraPermission = request(
  permissions.camera,
  'permission_camera_rationale_title',
  'permission_camera_rationale',
);

export const requestWriteExternalStoragePermission = request(
  permissions.savePictures,
  'permission_write_disk_rationale_title',
  'permission_write_disk_rationale_text',
);
