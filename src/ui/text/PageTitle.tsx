import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect } from 'react';

import { useGetText } from '@/core/language/useGetText';
import { perRun } from '@/platform/perRun';
import { speech } from '@/platform/speech';
import { colors } from '@/ui/theme/colors';

import { Heading, type HeadingProps } from './Heading';

type PageTitleProps = Omit<HeadingProps, 'size' | 'caps' | 'center'> & { size?: 'large' | 'xl' };

/** The screens whose title was said, by the key of their route. */
const said = perRun(() => new Set<string>());

/** Lets a phone say the first title of each screen once. */
function useSpokenTitle(title: string) {
  const screen = use(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!screen || !title || said().has(screen)) return;
    said().add(screen);
    speech.sayOpened(title);
  }, [screen, title]);
}

/** The title of a page or a pop-up: centred, dark grey and not in capitals. */
export function PageTitle({ size = 'large', ...others }: PageTitleProps) {
  const getText = useGetText();
  useSpokenTitle(others.title || getText(others.titleId));
  return <Heading center caps={false} size={size} color={colors.identity.shopGrey} {...others} />;
}
