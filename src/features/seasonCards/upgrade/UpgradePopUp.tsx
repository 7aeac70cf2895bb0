import { useEffect } from 'react';

import { useGetText } from '@/core/language/useGetText';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { appLinkRequest } from '@/navigation/links/linkActions';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { images } from '@/ui/images/images';

import { UpgradeMessage } from './UpgradeMessage';

const texts = {
  kvr: {
    titleId: 'UpgradeKVRPopUpTitle',
    textId: 'UpgradeKVRPopUpDescription',
    accentId: 'UpgradeKVRPopUpSubDescription',
    buttonId: 'UpgradeKVRPopUpUpgradeButton',
  },
  365: {
    titleId: 'UpgradePopUpTitle',
    textId: 'UpgradePopUpDescription',
    accentId: 'UpgradePopUpSubDescription',
    buttonId: 'UpgradePopUpUpgradeButton',
  },
} as const;

const STATE = 'UPGRADE_CARD';

/** Tells members that they can upgrade a season card. */
export function UpgradePopUp({ route }: SceneProps<'PASS_UPGRADE_POPUP_SCENE'>) {
  const { kvr } = route.params;
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const ids = texts[kvr ? 'kvr' : 365];
  useEffect(() => {
    const label = getText(kvr ? 'PASS_UPGRADE_KVR_MODAL' : 'PASS_UPGRADE_365_MODAL');
    trackingServices.trackUpgradePopUp(STATE, label);
  }, [getText, kvr]);
  useEffect(
    () => () => {
      persistentStorage.showUpgradePassPopUpDate.set(Date.now());
    },
    [],
  );
  const open = () => {
    trackingServices.trackUpgradePopUpClick(STATE, getText(ids.buttonId));
    dispatch(appLinkRequest(scenes.getMitVeloraScene('veloraCards')));
  };
  return <UpgradeMessage isAccentLast {...ids} picture={images.upgradePass1} onPress={open} />;
}
