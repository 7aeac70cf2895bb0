import { createGetText, type GetText } from '@/core/language/getText';
import { permissions } from '@/platform/permissions';
import type { Rationale } from '@/platform/permissions.types';

/** The reasons until the app's texts are there. */
const firstTexts = {
  permission_camera_rationale_title: 'Adgang til kameraet',
  permission_camera_rationale:
    'Vi skal bruge adgang til kameraet for at kunne benytte årskortscanneren.',
  permission_write_disk_rationale_title: 'Adgang til fildrev',
  permission_write_disk_rationale_text: 'Dit fildrev skal bruges til at gemme billeder.',
};

let getText: GetText = createGetText(firstTexts);

/** Hands in the app's texts, and again after a switch of the language. */
export const setGetTextForPermissions = (installed: GetText) => {
  getText = installed;
};

type Ask = (rationale: Rationale) => Promise<boolean>;

/** A question that the phone cannot put counts as refused. */
const request =
  (ask: Ask, titleId: keyof typeof firstTexts, textId: keyof typeof firstTexts) => () =>
    ask({
      title: getText(titleId),
      message: getText(textId),
      buttonPositive: 'OK',
    }).catch(() => false);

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
