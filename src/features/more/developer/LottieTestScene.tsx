import { useRef } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { AnimationPlayer } from '@/platform/AnimationPlayer';
import type { AnimationPlayerHandle } from '@/platform/AnimationPlayer.types';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { Page } from '@/ui/layout/Page';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';

import { lottieTestAnimations, type LottieTestAnimation } from './lottieTestAnimations';

function Item({ title, lottie }: LottieTestAnimation) {
  const player = useRef<AnimationPlayerHandle>(null);
  return (
    <ButtonWrapper style={styles.item} onPress={() => player.current?.play(0, lottie.op)}>
      <TextPlain caps center text={title} />
      <AnimationPlayer ref={player} source={lottie} style={styles.animation} />
    </ButtonWrapper>
  );
}

/** For developers: the animations of the park's attractions. A tap plays one. */
export function LottieTestScene() {
  return (
    <Page header="floating" scrolling="never">
      <Heading center size="large" caps={false} title="Lottie Animations" />
      <FlatList
        data={lottieTestAnimations}
        keyExtractor={({ title }) => `lottieTest-${title}`}
        renderItem={({ item }) => <Item {...item} />}
        initialNumToRender={4}
        maxToRenderPerBatch={3}
        contentContainerStyle={styles.list}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  list: { gap: 20, paddingVertical: 20 },
  item: { alignItems: 'center' },
  animation: { height: 300, width: 300 },
});
