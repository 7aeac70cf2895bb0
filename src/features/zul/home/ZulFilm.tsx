import { StyleSheet, View } from 'react-native';

import { LoopingFilm } from '@/platform/LoopingFilm';
import { covering } from '@/ui/images/covering';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { splashBackground } from '@/ui/theme/splashBackground';

// eslint-disable-next-line @typescript-eslint/no-require-imports -- Metro packages the film where it is required.
const film = require('@/video/zulHome.mp4') as number;

type Props = { isPaused?: boolean };

/** Background video. Shows a still picture until the video is loaded. */
export const ZulFilm = ({ isPaused }: Props) => (
  <View aria-hidden style={styles.fill}>
    <Img imageConfig={images.zulHome} resizeMode="cover" style={styles.picture} />
    <LoopingFilm film={film} isPaused={isPaused} />
  </View>
);

const styles = StyleSheet.create({
  // Dark until the picture is loaded, so that the white texts can be read.
  fill: { flex: 1, backgroundColor: splashBackground },
  picture: covering,
});
