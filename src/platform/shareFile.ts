import Share from 'react-native-share';

import { toShareableFile } from './shareableFile';
import type { ShareFile } from './shareFile.types';

export const shareFile: ShareFile = async (file) =>
  Share.open({
    ...file,
    url: await toShareableFile(file.url),
    // Where Android writes a "data:" address: other apps may not read its external cache.
    useInternalStorage: true,
    failOnCancel: false,
  });
