import { files } from './files';
import { recordCall } from './recordedCalls';
import type { ShareFile } from './shareFile.types';

export const shareFile: ShareFile = async ({ url, type, title, message, subject }) => {
  recordCall('share.file', type, { title, message, subject });
  const content = await (await fetch(await files.readFileToBase64(url, type))).blob();
  const name = `velora.${type === 'video/mp4' ? 'mp4' : 'jpg'}`;
  const shared = { title, text: message, files: [new File([content], name, { type })] };
  if (navigator.canShare?.(shared)) return navigator.share(shared);
  // A browser without a share sheet downloads the file.
  const link = document.createElement('a');
  link.href = URL.createObjectURL(content);
  link.download = name;
  link.click();
  URL.revokeObjectURL(link.href);
};
