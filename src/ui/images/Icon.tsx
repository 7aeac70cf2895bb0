import type { ComponentProps } from 'react';

import { colors } from '@/ui/theme/colors';

import { images, type ImageKey } from './images';
import { Img } from './Img';

const widths = { tiny: 14, small: 24, medium: 32, large: 46 };

type IconProps = Omit<ComponentProps<typeof Img>, 'imageConfig' | 'width' | 'tintColor'> & {
  name: ImageKey;
  size?: keyof typeof widths;
  color?: string;
  ivory?: boolean;
};

/** Draws a picture from `images` as an icon. */
export function Icon({ name, size = 'small', color, ivory, ...others }: IconProps) {
  return (
    <Img
      {...others}
      imageConfig={images[name]}
      width={widths[size]}
      tintColor={ivory ? colors.identity.ivory : color}
    />
  );
}
