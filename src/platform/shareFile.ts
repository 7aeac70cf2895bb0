import Share from 'react-native-share';

import { toShareableFile } from './shareableFile';
import type { ShareFile } from './shareFile.types';

export const shareFile: ShareFile = async (file) =>
  Share.open({
    ...file,
    url: await toShareableFile(file.url),
    // Android writes "data:" URLs to a file. Other apps cannot read it in the external cache.
    useInternalStorage: true,
    failOnCancel: false,
  });
