import { useAppDispatch } from '@/core/store/hooks';
import type { TicketItem } from '@/features/passes/carousel/carouselItems';
import { UpgradeButton } from '@/features/passes/carousel/UpgradeButton';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';

const UPGRADE = 'HQF3 Upgrade Varira';

/** Upgrades a tour pass. The user scans the pass on the next screen. */
export function UpgradeTourpassButton({ item }: { item: TicketItem }) {
  const dispatch = useAppDispatch();
  const scene = mitVeloraScenes.getTourpassUpgradeScanScene();
  return (
    <UpgradeButton
      from={item.title ?? ''}
      upgradeInfo={UPGRADE}
      onPress={() => dispatch(appLinkRequest(scene, UPGRADE))}
    />
  );
}
