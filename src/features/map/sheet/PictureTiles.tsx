import { StyleSheet, View } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import type { InterestPoint } from '@/features/park/places/interestPoint';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { Carousel } from '@/ui/carousel/Carousel';
import { getPictures } from '@/ui/content/contentPage';
import { Picture } from '@/ui/content/Picture';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

const WIDTH = DISPLAY_WIDTH * 0.35;
const HEIGHT = 98;
const GAP = 10;

type Props = {
  place: Pick<InterestPoint, 'id' | 'title' | 'pageTitle' | 'media' | 'introductionImage'>;
};

/** The pictures of a place in the map's sheet; a tap opens one on the whole screen. */
export function PictureTiles({ place }: Props) {
  const pictures = getPictures(place);
  if (pictures.length === 0) return null;
  return (
    <View style={styles.strip}>
      <Carousel
        items={pictures}
        itemWidth={WIDTH + GAP}
        height={HEIGHT}
        sideSpace={Math.max(20, (DISPLAY_WIDTH - pictures.length * (WIDTH + GAP)) / 2)}
        keyOf={(url, index) => `${index} ${url}`}
        renderItem={(url, index) => (
          <Tile
            id={`${place.id}|${index}`}
            url={url}
            name={`${place.pageTitle || place.title || ''} ${index + 1}/${pictures.length}`}
          />
        )}
      />
    </View>
  );
}

function Tile({ id, url, name }: Record<'id' | 'url' | 'name', string>) {
  const dispatch = useAppDispatch();
  const open = () => dispatch(appLinkRequest(scenes.getFullScreenGalleryScene(id, true)));
  return (
    <ButtonWrapper aria-label={name} onPress={open} style={styles.tile}>
      <Picture url={url} style={styles.picture} />
    </ButtonWrapper>
  );
}

const styles = StyleSheet.create({
  strip: { marginBottom: 24 },
  tile: {
    ...boxShadowSmall,
    width: WIDTH,
    marginHorizontal: GAP / 2,
    borderRadius: 20,
    backgroundColor: colors.identity.white,
  },
  picture: { height: HEIGHT, borderRadius: 20 },
});
