import { StyleSheet } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { ProfileTicket } from '@/features/member/profile/assembleProfile';
import { TOUR_PASS } from '@/features/passes/tickets/ticketGroups';
import {
  getApplicableEntitlementOptionsRequest,
  removeTourPassEntitlementIds,
} from '@/features/shop/tourpassUpgrade/tourpassUpgradeActions';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { Button } from '@/ui/buttons/Button';

/** Upgrades a tour pass, if the park offers an upgrade. */
export function UpgradeTicketButton({ ticket }: { ticket: ProfileTicket }) {
  const dispatch = useAppDispatch();
  const { displayGroup, showEntitlementUpgrade, title = '', visualId } = ticket;
  if (displayGroup !== TOUR_PASS || !showEntitlementUpgrade) return null;
  const upgrade = () => {
    trackingServices.trackAddOnInApp(title);
    // Reload the options, because they may have changed.
    dispatch(removeTourPassEntitlementIds(visualId));
    dispatch(getApplicableEntitlementOptionsRequest(visualId));
    dispatch(appLinkRequest(mitVeloraScenes.getTourpassUpgradeScanScene()));
  };
  return (
    <Button
      theme="dark"
      titleId="TourPassUpradeRecommendedAction"
      outerStyle={styles.atBottom}
      style={styles.wide}
      onPress={upgrade}
    />
  );
}

const styles = StyleSheet.create({
  atBottom: { marginTop: 'auto' },
  wide: { minWidth: 220 },
});
