import { StyleSheet } from 'react-native';

import { boxShadow } from '@/ui/theme/boxShadow';

import { Button, type ButtonProps } from './Button';

/** The tall green button that accepts a basket. */
export function ButtonBasket({ theme = 'green', style, ...others }: ButtonProps) {
  return (
    <Button
      theme={theme}
      buttonHeightOverride={60}
      {...others}
      style={[styles.pill, style, boxShadow]}
    />
  );
}

const styles = StyleSheet.create({ pill: { height: 60, borderRadius: 30 } });
