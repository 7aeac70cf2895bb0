import type { TicketItem } from '@/features/passes/carousel/carouselItems';
import { UpgradeButton } from '@/features/passes/carousel/UpgradeButton';

import { useOpenUpgrades } from './useOpenUpgrades';

const UPGRADE = 'HQF3 Upgrade Varira';

/** Upgrades a tour pass. */
export function UpgradeTourpassButton({ item }: { item: TicketItem }) {
  const openUpgrades = useOpenUpgrades(item.visualId);
  return (
    <UpgradeButton
      from={item.title ?? ''}
      upgradeInfo={UPGRADE}
      onPress={() => openUpgrades(UPGRADE)}
    />
  );
}
