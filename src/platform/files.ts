import {
  documentDirectory,
  downloadAsync,
  getInfoAsync,
  makeDirectoryAsync,
  moveAsync,
  readAsStringAsync,
} from 'expo-file-system/legacy';
import { Asset } from 'expo-media-library';

import type { Files } from './files.types';

const SCHEME = 'file://';

const plain = (uri: string) => uri.replace(SCHEME, '');
const address = (path: string) => SCHEME + plain(path);

const getLocalDocumentPath = (name: string) =>
  plain(documentDirectory ?? '').replace(/\/$/, '') + name;

async function saveFileToPath(url: string, path: string, absolute = false) {
  const target = address(absolute ? path : getLocalDocumentPath(path));
  const folder = target.slice(0, target.lastIndexOf('/'));
  await makeDirectoryAsync(folder, { intermediates: true }).catch(() => {});
  // A download that breaks off must not pass for the file at the next look.
  const arriving = `${target}.part`;
  const { status } = await downloadAsync(url, arriving);
  if (status < 200 || status > 299) throw new Error(`Download failed with status ${status}`);
  await moveAsync({ from: arriving, to: target });
  return plain(target);
}

export const files: Files = {
  fileExists: async (path) => (await getInfoAsync(address(path))).exists,
  getLocalDocumentPath,
  readFileToBase64: async (uri, mime) =>
    `data:${mime};base64,${await readAsStringAsync(address(uri), { encoding: 'base64' })}`,
  saveFileToCameraRoll: async (uri) => (await Asset.create(address(uri))).id,
  saveFileToPath,
};
