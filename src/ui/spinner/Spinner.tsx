import { StyleSheet } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { Turning } from '@/platform/Turning';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';

type SpinnerProps = { size?: number; tintColor?: string };

const TURN_MS = 1500;

/** A spinning wheel. */
export function Spinner({ size, tintColor = colors.identity.gold }: SpinnerProps) {
  const getText = useGetText();
  const square = size ? { width: size, height: size } : undefined;
  return (
    <Turning
      accessible
      role="progressbar"
      aria-label={getText('LOADING_TEXT')}
      duration={TURN_MS}
      style={[styles.middle, square]}
    >
      <Img imageConfig={images.busySpinner} tintColor={tintColor} style={square} />
    </Turning>
  );
}

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } });
