import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { Picture } from './Picture';

type GalleryImageProps = {
  /** The page's id, "|" and the picture's place, from 0: the full-screen gallery starts there. */
  id: string;
  url: string;
  /** For screen readers. */
  name: string;
  single?: boolean;
};

/** A picture of a content page; a tap shows it on the whole screen. */
export const GalleryImage = memo(function GalleryImage({
  id,
  url,
  name,
  single,
}: GalleryImageProps) {
  const dispatch = useAppDispatch();
  return (
    <ButtonWrapper
      aria-label={name}
      onPress={() => dispatch(appLinkRequest(scenes.getFullScreenGalleryScene(id)))}
    >
      <Picture url={url} style={[styles.picture, single && styles.single]} />
    </ButtonWrapper>
  );
});

const styles = StyleSheet.create({
  picture: { width: DISPLAY_WIDTH, height: 230 },
  single: { height: 300 },
});
