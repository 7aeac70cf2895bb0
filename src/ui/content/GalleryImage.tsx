import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { Picture } from './Picture';

type GalleryImageProps = {
  /** The page's id, "|" and the picture's index: the full-screen gallery opens at that picture. */
  id: string;
  url: string;
  /** Read aloud by screen readers. */
  name: string;
  single?: boolean;
};

/** A picture of a content page. A tap opens it full-screen. */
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
