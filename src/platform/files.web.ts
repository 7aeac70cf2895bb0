import type { Files } from './files.types';
import { recordCall } from './recordedCalls';

/** Files are kept until the page is closed. */
const files = new Map<string, Blob>();

const read = async (uri: string): Promise<Blob> => {
  const own = files.get(uri.replace('file://', ''));
  if (own) return own;
  const reply = await fetch(uri);
  if (!reply.ok) throw new Error(`${uri}: response has status ${reply.status}`);
  return reply.blob();
};

const toDataUrl = (blob: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error ?? new Error('Could not read the file'));
    reader.readAsDataURL(blob);
  });

const browserFiles: Files = {
  deleteFolder: async (name) => {
    for (const path of files.keys()) if (path.startsWith(`${name}/`)) files.delete(path);
  },
  isPhoneFull: () => false,
  fileExists: async (path) => files.has(path),
  getLocalDocumentPath: (name) => name,
  readFileToBase64: async (uri, mime) =>
    // A picture from the page's camera is already a "data:" URL.
    (uri.startsWith('data:') ? uri : await toDataUrl(await read(uri))).replace(
      /^data:[^;,]*/,
      `data:${mime}`,
    ),
  saveFileToCameraRoll: async (uri, type = 'photo') => {
    recordCall('files.saveFileToCameraRoll', uri, type);
    const link = document.createElement('a');
    link.href = URL.createObjectURL(await read(uri));
    link.download = uri.split('/').at(-1) ?? type;
    link.click();
    return link.href;
  },
  saveFileToPath: async (url, path) => {
    files.set(path, await read(url));
    return path;
  },
};

export { browserFiles as files };
