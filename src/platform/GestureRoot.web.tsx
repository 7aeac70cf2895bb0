import type { ReactNode } from 'react';
import { View } from 'react-native';

const fill = { flex: 1 };

/** A browser needs no root for gestures, and its first script no gesture system. */
export const GestureRoot = ({ children }: { children: ReactNode }) => (
  <View style={fill}>{children}</View>
);
