import Share from 'react-native-share';
import { captureRef } from 'react-native-view-shot';

import { toShareableFile } from './shareableFile';
import type { SharePicture } from './sharePicture.types';

const SCHEME = /^(file:\/\/)?/;

export const sharePicture: SharePicture = async (view, words) => {
  const path = await captureRef(view, { format: 'png' });
  const { success } = await Share.open({
    ...words,
    url: await toShareableFile(path.replace(SCHEME, 'file://')),
    type: 'image/png',
    showAppsToView: true,
    failOnCancel: false,
  });
  return success;
};
