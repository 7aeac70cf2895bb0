import type { View } from 'react-native';

/** Opens the share sheet with a picture of the view. Returns whether it was shared. */
export type SharePicture = (
  view: View,
  words: { title: string; message: string },
) => Promise<boolean>;
