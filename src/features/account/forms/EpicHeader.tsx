/*
 * Frames a heading and makes it at least 200 high. The caller's `style` comes last, so it can
 * override that height.
 */
import { StyleSheet } from 'react-native';

import { Frame } from '@/ui/layout/Frame';
import { HeadingDecor, type HeadingDecorProps } from '@/ui/text/HeadingDecor';

/** The tall header of the account's short forms. */
export const EpicHeader = ({ style, ...heading }: HeadingDecorProps) => (
  <Frame>
    <HeadingDecor {...heading} style={[styles.tall, style]} />
  </Frame>
);

const styles = StyleSheet.create({ tall: { minHeight: 200 } });
