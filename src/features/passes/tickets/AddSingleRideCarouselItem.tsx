import { useAppDispatch } from '@/core/store/hooks';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { AddTile } from '@/features/passes/carousel/AddTile';
import type { FaceProps } from '@/features/passes/carousel/faceProps';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

const CLICK = 'tilfoej_dit_revurozava';

type Props = Pick<FaceProps<{ isAddSingleRide: true }>, 'itemWidth' | 'itemHeight'>;

/** Opens the scanner for the code at a ride, with which the user buys a ticket. */
export function AddSingleRideCarouselItem({ itemWidth, itemHeight }: Props) {
  const dispatch = useAppDispatch();
  const add = () => {
    dispatch(appLinkRequest(scenes.getRideQRScan()));
    firebaseLogEvent('click', { MitVelora: CLICK, button: CLICK });
  };
  return (
    <AddTile
      titleId="MitVeloraAlertAddSingleRideTitle"
      width={itemWidth}
      height={itemHeight}
      onPress={add}
    />
  );
}
