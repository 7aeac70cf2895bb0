import type { View } from 'react-native';

/** Takes a picture of the view and offers it to the phone's other apps; true when one has taken it. */
export type SharePicture = (
  view: View,
  words: { title: string; message: string },
) => Promise<boolean>;
