import { File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';

/**
 * Returns a file URL that other apps can read. On Android only files in the app's internal cache can
 * be shared, so other files are copied there.
 */
export async function toShareableFile(url: string): Promise<string> {
  if (Platform.OS !== 'android' || !url.startsWith('file:')) return url;
  const file = new File(url);
  const copy = new File(Paths.cache, file.name);
  if (copy.uri !== file.uri) await file.copy(copy, { overwrite: true });
  return copy.uri;
}
