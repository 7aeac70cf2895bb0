import { StyleSheet, View } from 'react-native';

import { isIos } from '@/core/config/buildConfig';
import type { TextId } from '@/core/language/textIds';
import { useAppDispatch } from '@/core/store/hooks';
import { Button } from '@/ui/buttons/Button';
import type { ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { zulNextIntroScene } from './introActions';

const { gold, greyUltraLight, shopGrey } = colors.identity;

/** iOS has an extra page that asks for push messages. */
const PAGE_COUNT = isIos() ? 4 : 3;

type Props = {
  picture?: ImageConfig;
  titleId: TextId;
  bodyId: TextId;
  /** Starts at 0. */
  index: number;
};

/** Layout of the intro pages, with a button to the next page. */
export function IntroPage({ picture, titleId, bodyId, index }: Props) {
  const dispatch = useAppDispatch();
  return (
    <Page header="floating">
      <View style={styles.block}>
        <View style={styles.circle}>
          <Img gold imageConfig={picture} resizeMode="contain" style={styles.picture} />
        </View>
        <PageTitle size="xl" titleId={titleId} />
        <TextPlain center size="intermediate" textId={bodyId} color={shopGrey} />
        <Button
          titleId="ZulIntroSceneContinueButton"
          outerStyle={styles.button}
          onPress={() => dispatch(zulNextIntroScene())}
        />
      </View>
      <View aria-hidden style={styles.dots}>
        {Array.from({ length: PAGE_COUNT }, (_, dot) => (
          <View key={dot} style={[styles.dot, dot === index && styles.current]} />
        ))}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  block: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
  circle: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 50,
    borderWidth: 1,
    borderColor: gold,
  },
  picture: { width: 56, height: 56 },
  button: { alignSelf: 'stretch', marginTop: 20 },
  dots: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 40,
  },
  dot: { width: 6, height: 6, borderRadius: 4, backgroundColor: greyUltraLight },
  current: { width: 8, height: 8, backgroundColor: gold },
});
