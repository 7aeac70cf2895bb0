import { useGetText } from '@/core/language/useGetText';
import { colors } from '@/ui/theme/colors';

import { Heading, type HeadingProps } from './Heading';
import { useSpokenTitle } from './useSpokenTitle';

type PageTitleProps = Omit<HeadingProps, 'size' | 'caps' | 'center'> & { size?: 'large' | 'xl' };

/** The title of a page or a pop-up: centred, dark grey and not in capitals. */
export function PageTitle({ size = 'large', ...others }: PageTitleProps) {
  const getText = useGetText();
  useSpokenTitle(others.title || getText(others.titleId));
  return <Heading center caps={false} size={size} color={colors.identity.shopGrey} {...others} />;
}
