import { StyleSheet } from 'react-native';

/**
 * For a picture behind the content of a view. "auto" replaces the picture's own size. With "100%",
 * phones would subtract the view's padding.
 */
export const covering = { ...StyleSheet.absoluteFill, width: 'auto', height: 'auto' } as const;
