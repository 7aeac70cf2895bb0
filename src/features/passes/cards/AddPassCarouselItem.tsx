import { useAppDispatch } from '@/core/store/hooks';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { AddTile } from '@/features/passes/carousel/AddTile';
import type { FaceProps } from '@/features/passes/carousel/faceProps';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

const CLICK = 'tilfoej_dit_revurozava';

/** The tile after the new cards: it adds a card that the visitor holds in the hand. */
export function AddPassCarouselItem({ itemWidth, itemHeight }: FaceProps<{ isAddPass: true }>) {
  const dispatch = useAppDispatch();
  const add = () => {
    dispatch(appLinkRequest(scenes.getAddPassScene()));
    firebaseLogEvent('click', { MitVelora: CLICK, button: CLICK });
  };
  return (
    <AddTile
      titleId="MitVeloraAlertAddPassTitle"
      width={itemWidth}
      height={itemHeight}
      onPress={add}
    />
  );
}
