import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import type { ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type Props = {
  picture: ImageConfig;
  /** The name of the benefit. */
  benefit?: string;
  heading: string;
  text: string;
  /** The buttons. */
  children: ReactNode;
};

const { shopGrey } = colors.identity;

/** Layout of the screens that ask for a confirmation before a benefit is activated or used. */
export const ActivationFrame = ({ picture, benefit, heading, text, children }: Props) => (
  <Page header="floating" style={styles.question} foot={children}>
    <Img imageConfig={picture} />
    {benefit && <TextPlain bold center gold size="large" text={benefit} />}
    <PageTitle title={heading} />
    <TextPlain center size="medium" text={text} color={shopGrey} />
  </Page>
);

const styles = StyleSheet.create({
  question: { alignItems: 'center', justifyContent: 'center', gap: 16, paddingHorizontal: 30 },
});
