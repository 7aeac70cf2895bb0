import { useEffect } from 'react';

import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { images } from '@/ui/images/images';

import { UpgradeMessage } from './UpgradeMessage';

const texts = {
  kvr: {
    titleId: 'UpgradeKVRPassCongratulationsTitle',
    accentId: 'UpgradeKVRPassCongratulationsSubtitle',
    textId: 'UpgradeKVRPassCongratulationsText',
    buttonId: 'UpgradeKVRPassSeeNewCard',
  },
  365: {
    titleId: 'UpgradePassCongratulationsTitle',
    accentId: 'UpgradePassCongratulationsSubtitle',
    textId: 'UpgradePassCongratulationsText',
    buttonId: 'UpgradePassSeeNewCard',
  },
} as const;

/** Confirms that the card has been upgraded. */
export function UpgradeConfirmedScene({ route }: SceneProps<'UPGRADE_PURCHASE_SUCCESS_SCENE'>) {
  const { kvr, fromCard = '', toCard = '' } = route.params;
  const dispatch = useAppDispatch();
  useEffect(
    () => trackingServices.trackUpgradeReciept(kvr, fromCard, toCard),
    [kvr, fromCard, toCard],
  );
  return (
    <UpgradeMessage
      {...texts[kvr ? 'kvr' : 365]}
      picture={images.upgradePass2}
      onPress={() => dispatch(appLinkRequest(scenes.getMitVeloraScene('veloraCards')))}
    />
  );
}
