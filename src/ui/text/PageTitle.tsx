import { colors } from '@/ui/theme/colors';

import { Heading, type HeadingProps } from './Heading';

type PageTitleProps = Omit<HeadingProps, 'size' | 'caps' | 'center'> & { size?: 'large' | 'xl' };

/** The title of a page or a pop-up: centred, dark grey and not in capitals. */
export const PageTitle = ({ size = 'large', ...others }: PageTitleProps) => (
  <Heading center caps={false} size={size} color={colors.identity.shopGrey} {...others} />
);
