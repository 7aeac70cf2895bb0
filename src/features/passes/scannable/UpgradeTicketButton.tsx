import { StyleSheet } from 'react-native';

import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { ProfileTicket } from '@/features/member/profile/assembleProfile';
import { TOUR_PASS } from '@/features/passes/tickets/ticketGroups';
import { useOpenUpgrades } from '@/features/passes/tickets/useOpenUpgrades';
import { Button } from '@/ui/buttons/Button';

/** Upgrades a tour pass, if the park offers an upgrade. */
export function UpgradeTicketButton({ ticket }: { ticket: ProfileTicket }) {
  const { displayGroup, showEntitlementUpgrade, title = '', visualId } = ticket;
  const openUpgrades = useOpenUpgrades(visualId);
  if (displayGroup !== TOUR_PASS || !showEntitlementUpgrade) return null;
  const upgrade = () => {
    trackingServices.trackAddOnInApp(title);
    openUpgrades();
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
