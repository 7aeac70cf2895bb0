import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { RemoteFilm } from '@/platform/RemoteFilm';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

type Props = { url: string; previewUrl: string };

/** Plays a video from the start at each press of the play button. */
export function FilmPlayer({ url, previewUrl }: Props) {
  const getText = useGetText();
  const [isPlaying, setIsPlaying] = useState(false);
  const [hasStarted, setHasStarted] = useState(false);
  const end = useCallback(() => setIsPlaying(false), []);
  const play = () => {
    setIsPlaying(true);
    setHasStarted(true);
  };
  return (
    <View style={styles.frame}>
      <RemoteFilm url={url} isPlaying={isPlaying} onEnd={end} />
      {!hasStarted && <ImgNetwork url={previewUrl} style={StyleSheet.absoluteFill} />}
      {!isPlaying && (
        <ButtonWrapper
          aria-label={getText('AppRidePhotosPhotoVideoDetailHeader')}
          onPress={play}
          style={styles.play}
        >
          <Img imageConfig={images.arrowHeadRight} tintColor={colors.identity.black} width={10} />
        </ButtonWrapper>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: DISPLAY_WIDTH,
    minHeight: 200,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  play: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.identity.white,
  },
});
