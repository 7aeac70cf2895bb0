import Share from 'react-native-share';

import type { ShareFile } from './shareFile.types';

export const shareFile: ShareFile = (file) => Share.open({ ...file, failOnCancel: false });
