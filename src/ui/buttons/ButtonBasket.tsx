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
      style={[styles.tall, style, boxShadow]}
    />
  );
}

const styles = StyleSheet.create({ tall: { height: 60 } });
