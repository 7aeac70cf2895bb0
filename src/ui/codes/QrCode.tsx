import { Path, Svg } from 'react-native-svg';
import { encode } from 'uqr';

import { colors } from '@/ui/theme/colors';

const { black, white } = colors.identity;

type QrCodeProps = { value: string; size: number };

/** Always black on white, so that scanners can read it in sunlight. */
export function QrCode({ value, size }: QrCodeProps) {
  const { data, size: cells } = encode(value, { ecc: 'M', border: 0 });
  const dark = data.flatMap((row, y) =>
    row.flatMap((isDark, x) => (isDark ? [`M${x} ${y}h1v1h-1z`] : [])),
  );
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${cells} ${cells}`}>
      <Path d={`M0 0h${cells}v${cells}H0z`} fill={white} />
      <Path d={dark.join('')} fill={black} />
    </Svg>
  );
}
