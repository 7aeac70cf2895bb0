import { useAppDispatch } from '@/core/store/hooks';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { AddTile } from '@/features/passes/carousel/AddTile';
import type { FaceProps } from '@/features/passes/carousel/faceProps';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

const CLICK = 'tilfoej_dit_revurozava';

/** The last tile of the new cards. Pressing it adds a physical card. */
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
