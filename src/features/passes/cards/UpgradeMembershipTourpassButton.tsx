import { useAppDispatch } from '@/core/store/hooks';
import { UpgradeButton } from '@/features/passes/carousel/UpgradeButton';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';

/** Offers to add a tour pass to a season card. */
export function UpgradeMembershipTourpassButton({ item }: { item: CardCarouselItem }) {
  const dispatch = useAppDispatch();
  const scene = mitVeloraScenes.getUpgradeVindelCardTourPassInfoScene(item.visualId);
  return (
    <UpgradeButton
      from={item.pageTitle ?? ''}
      upgradeInfo="HQF3 Upgrade VindelCard Varira"
      onPress={() => dispatch(appLinkRequest(scene))}
    />
  );
}
