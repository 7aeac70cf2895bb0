import { useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';

import { useEqualSelector } from '@/core/store/hooks';
import { navigationService } from '@/navigation/navigationService';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { useMouseDrag } from '@/platform/useMouseDrag';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { UnknownPage } from '@/ui/content/UnknownPage';
import { useTabBarHeight } from '@/ui/layout/pageRoom';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { colors } from '@/ui/theme/colors';
import { useStatusBar } from '@/ui/theme/useStatusBar';

import { galleryPictures } from './galleryPictures';

/**
 * Shows the pictures of a place on the whole screen. The id may include the picture to start with:
 * "{…}|2".
 */
export function FullScreenGalleryScene({ route }: SceneProps<'FULL_SCREEN_GALLERY_SCENE'>) {
  const [id = '', start = '0'] = route.params.id.split('|');
  const pictures = useEqualSelector(galleryPictures(id));
  if (pictures.length === 0) return <UnknownPage list="places" id={id} />;
  return <Gallery pictures={pictures} start={Number(start) || 0} />;
}

function Gallery({ pictures, start }: { pictures: string[]; start: number }) {
  const { width, height } = useWindowDimensions();
  const tabBarHeight = useTabBarHeight();
  const row = useRef<ScrollView>(null);
  useMouseDrag(row);
  useStatusBar('light-content');

  return (
    <ScrollView
      ref={row}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      onLayout={() => row.current?.scrollTo({ x: width * start, animated: false })}
      style={styles.black}
    >
      {pictures.map((url, index) => (
        <ButtonWrapper
          key={index}
          aria-label={`${index + 1}/${pictures.length}`}
          onPress={navigationService.goBack}
          style={{ width, height: height - tabBarHeight }}
        >
          <ImgNetwork url={url} contentFit="contain" transition={200} />
        </ButtonWrapper>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ black: { flex: 1, backgroundColor: colors.identity.black } });
