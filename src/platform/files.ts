import { Directory, File, Paths } from 'expo-file-system';
import { Asset } from 'expo-media-library';

import type { Files } from './files.types';
import { secureAddress } from './secureAddress';

const SCHEME = 'file://';

/** Enough for a film. */
const MIN_FREE_BYTES = 50 * 1024 * 1024;

const plain = (uri: string) => uri.replace(SCHEME, '');
const fileAt = (path: string) => new File(SCHEME + plain(path));

const getLocalDocumentPath = (name: string) => plain(Paths.document.uri).replace(/\/$/, '') + name;

async function saveFileToPath(url: string, path: string, absolute = false) {
  const target = plain(absolute ? path : getLocalDocumentPath(path));
  fileAt(target).parentDirectory.create({ intermediates: true, idempotent: true });
  // Downloads to a temporary name, so that an interrupted download does not count as the file.
  const partial = fileAt(`${target}.part`);
  await File.downloadFileAsync(secureAddress(url), partial, { idempotent: true });
  await partial.move(fileAt(target), { overwrite: true });
  return target;
}

async function deleteFolder(name: string) {
  const folder = new Directory(SCHEME + getLocalDocumentPath(name));
  if (folder.exists) folder.delete();
}

export const files: Files = {
  deleteFolder,
  isPhoneFull: () => Paths.availableDiskSpace < MIN_FREE_BYTES,
  fileExists: async (path) => fileAt(path).exists,
  getLocalDocumentPath,
  readFileToBase64: async (uri, mime) => `data:${mime};base64,${await fileAt(uri).base64()}`,
  saveFileToCameraRoll: async (uri) => (await Asset.create(SCHEME + plain(uri))).id,
  saveFileToPath,
};
