/*
 * Takes a scanned code through lookup, download and storage, and handles saving, sharing and
 * deleting the resulting video. The stored map of medias is the state they share: workers read it
 * with `getStoredMedias`, and `saveMedias` writes a whole new map to the phone and the store. A
 * code must have been fetched first, since saving and sharing stop silently when it has no entry.
 * Sharing may also run the library copy on its way. Each worker is wrapped with a spinner and an
 * error alert.
 */
import type { Action } from '@reduxjs/toolkit';
import { call, put } from 'typed-redux-saga';

import { ask, showAlert } from '@/core/alerts/alerts';
import { requestWriteExternalStoragePermission } from '@/core/alerts/devicePermissions';
import { buildValues, isIos } from '@/core/config/buildConfig';
import type { TextId } from '@/core/language/textIds';
import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { shareOnFacebook } from '@/platform/facebookShare';
import { files } from '@/platform/files';
import { shareFile } from '@/platform/shareFile';
import { alertServerError } from '@/server/requests/requestFailures';
import { callServer } from '@/server/requests/serverApi';

import {
  setHauntedHouseMedias,
  type HauntedHouseMedia,
  type HauntedHouseMedias,
  type deleteHauntedHouseMediaRequest,
  type handleHauntedHouseQrRequest,
  type saveHauntedHouseMediaToCameraRollRequest,
  type shareHauntedHouseMediaRequest,
} from './hauntedHouseMedia';
import { getStoredMedias } from './setupHauntedHouse';
import { tempScenes } from './tempScenes';

type CodeRequest = Action<string> & { code: string };
type MediaReply = { included?: { type: string; attributes: { src: string } }[] };

/**
 * Exactly sixteen lowercase letters or digits. The code becomes part of both the service address
 * and the local file names, so slashes and dots must not get through.
 */
const CODE = /^[a-z0-9]{16}$/;

/**
 * Replaces the complete map in both places, so callers must spread in the stored entries or lose
 * them.
 */
function* saveMedias(medias: HauntedHouseMedias) {
  persistentStorage.hauntedHouseMedias.set(medias);
  yield* put(setHauntedHouseMedias(medias));
}

/** An external service, so the request contains no data about the phone or its user. */
function* askService(code: string) {
  // No slash is added before `api`, so the configured base has to end with one.
  const address = `${buildValues.HAUNTED_HOUSE_SERVICE ?? ''}api/v1/media/${code}`;
  try {
    const { included = [] } = yield* call(() => callServer<MediaReply>(address, 'get'));
    // The first item of a type wins, and a reply without `included` counts as an empty list.
    const find = (type: string) => included.find((one) => one.type === type)?.attributes.src;
    const videoUrl = find('video');
    // Thrown into the catch below, so a reply without a video is handled like a failed request. A
    // missing photo is accepted.
    if (!videoUrl) throw new Error('No video file');
    return { videoUrl, photoUrl: find('photo') };
  } catch (error) {
    // The alert is shown here, and the undefined result then tells `fetchMedia` to stop without
    // another one.
    yield* call(alertServerError, error instanceof Error ? error.message : '');
    return undefined;
  }
}

function* fetchMedia({ code }: CodeRequest) {
  if (!CODE.test(code)) {
    void showAlert({ text: 'HauntedHouseScanFormatError' });
    return;
  }
  const found = yield* call(askService, code);
  if (!found) return;
  const { videoUrl, photoUrl } = found;
  const name = `/hauntedhouse/${code}`;
  const localPath = yield* call(files.saveFileToPath, videoUrl, `${name}.mp4`);
  const thumbLocalPath = photoUrl ? yield* call(files.saveFileToPath, photoUrl, `${name}.jpg`) : '';
  const media = { id: code, videoUrl, localPath, thumbLocalPath, time: Date.now() };
  // The map is read after the downloads, so entries stored in the meantime are kept. Scanning a
  // known code again replaces its entry.
  yield* call(saveMedias, { ...getStoredMedias(), [code]: media });
  yield* put(appLinkRequest(tempScenes.getHauntedHouseIntroScene()));
  yield* put(appLinkRequest(tempScenes.getHauntedHouseMediaScene(code)));
}

function* storeInLibrary(media: HauntedHouseMedia) {
  yield* call(requestWriteExternalStoragePermission);
  const externalPath = yield* call(() => files.saveFileToCameraRoll(media.localPath, 'video'));
  // Rewrites the entry with `externalPath`, which lets `shareMedia` skip both the question and the
  // copy next time.
  yield* call(saveMedias, { ...getStoredMedias(), [media.id]: { ...media, externalPath } });
}

type Question = 'SaveToCameraRollAlert' | 'ShareAlert' | 'DeleteAlert';

/**
 * `ShareAlert` gives `HauntedHouseVideoShareAlertTitle` and `HauntedHouseVideoShareAlertText`. `as
 * const` keeps these as literal types instead of plain strings.
 */
const texts = (about: Question) =>
  ({
    title: `HauntedHouseVideo${about}Title`,
    text: `HauntedHouseVideo${about}Text`,
  }) as const;

const confirm = (about: Question, ok: TextId) =>
  call(() => ask({ ...texts(about), ok, cancel: 'Cancel', cancelFirst: true }));

function* saveMedia({ code }: CodeRequest) {
  const media = getStoredMedias()[code];
  if (!media) return;
  yield* call(storeInLibrary, media);
  yield* call(() => showAlert(texts('SaveToCameraRollAlert')));
}

function* shareMedia({ code }: CodeRequest) {
  const media = getStoredMedias()[code];
  if (!media) return;
  if (!media.externalPath) {
    if (!(yield* confirm('ShareAlert', 'Ok'))) return;
    yield* call(storeInLibrary, media);
  }
  // `storeInLibrary` stores a new object but leaves `localPath` as it was, so the entry read
  // before it still points to the right file.
  const url = `file://${media.localPath}`;
  const words = { title: '', message: '', subject: '' };
  yield* call(() =>
    isIos() ? shareOnFacebook(url) : shareFile({ url, type: 'video/mp4', ...words }),
  );
}

function* deleteMedia({ code }: CodeRequest) {
  if (!(yield* confirm('DeleteAlert', 'HauntedHouseVideoDeleteAlertOkButton'))) return;
  // The key stays in the new map with the value undefined, which the other workers treat like a
  // code that was never fetched.
  yield* call(saveMedias, { ...getStoredMedias(), [code]: undefined });
}

const withSpinnerAndAlert = <Worker extends (action: CodeRequest) => Generator>(
  worker: Worker,
  label: string,
) => showSpinner(catchErrorAndAlert(worker, label));

/** Not started yet: the haunted house has no cameras. */
export const hauntedHouseSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof handleHauntedHouseQrRequest>>(
    'HANDLE_HAUNTED_HOUSE_QR_REQUEST',
    withSpinnerAndAlert(fetchMedia, 'Failed to handle haunted qr'),
  ),
  takeLatest<ReturnType<typeof saveHauntedHouseMediaToCameraRollRequest>>(
    'SAVE_HAUNTED_HOUSE_MEDIA_TO_CAMERA_ROLL_REQUEST',
    withSpinnerAndAlert(saveMedia, 'Failed to save haunted media to camera roll'),
  ),
  takeLatest<ReturnType<typeof shareHauntedHouseMediaRequest>>(
    'SHARE_HAUNTED_HOUSE_MEDIA_REQUEST',
    withSpinnerAndAlert(shareMedia, 'Failed to share haunted media'),
  ),
  takeLatest<ReturnType<typeof deleteHauntedHouseMediaRequest>>(
    'DELETE_HAUNTED_HOUSE_MEDIA_REQUEST',
    withSpinnerAndAlert(deleteMedia, 'Failed to delete haunted media'),
  ),
];
