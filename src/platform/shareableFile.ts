import { File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';

/**
 * Gives the address of a "file:" that other apps may read. On Android the share sheet hands on
 * files from the app's internal cache only, so any other file is copied there.
 */
export async function toShareableFile(url: string): Promise<string> {
  if (Platform.OS !== 'android' || !url.startsWith('file:')) return url;
  const file = new File(url);
  const copy = new File(Paths.cache, file.name);
  if (copy.uri !== file.uri) await file.copy(copy, { overwrite: true });
  return copy.uri;
}
