import type { ReactNode } from 'react';
import { View } from 'react-native';

const fill = { flex: 1 };

/** A plain view: browsers need no gesture root, and the first script stays smaller. */
export const GestureRoot = ({ children }: { children: ReactNode }) => (
  <View style={fill}>{children}</View>
);
