import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

type Props = {
  picture: ImageConfig;
  heading: string;
  text: string;
  /** The buttons. */
  children: ReactNode;
};

const { shopGrey, white } = colors.identity;

/** Layout of the sheets that ask for a confirmation before a benefit is activated or used. */
export function ActivationFrame({ picture, heading, text, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.sheet, { marginTop: top + 10 }]}>
      <SceneBackground />
      <OverflowScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 20 }]}>
        <View style={styles.question}>
          <Img imageConfig={picture} />
          <Heading center caps={false} size="large" title={heading} color={shopGrey} />
          <TextPlain center size="medium" text={text} color={shopGrey} />
        </View>
        <View style={styles.answers}>{children}</View>
      </OverflowScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 40,
    borderTopRightRadius: 40,
    backgroundColor: white,
  },
  content: { justifyContent: 'space-between', paddingTop: 60, paddingHorizontal: 30 },
  question: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  answers: { paddingTop: 20 },
});
