import type { GalleryPage } from '@/app/gallery/galleryPage';
import { openScreen } from '@/app/gallery/screens';
import { Button } from '@/ui/buttons/Button';
import { Group } from '@/ui/layout/Group';

export const sheets: GalleryPage = {
  MitVeloraModal: [
    [
      'over the whole screen, and of a height of its own',
      <Group>
        <Button title="Et højt ark" onPress={openScreen('FULL_SHEET')} />
        <Button title="Et lavt ark" onPress={openScreen('LOW_SHEET')} />
      </Group>,
    ],
  ],
  UISelectSlider: [['', <Button title="En skuffe" onPress={openScreen('SLIDER')} />]],
  AppScrollView: [
    [
      'of the shop, and with a top that fades',
      <Group>
        <Button title="En side med billede" onPress={openScreen('PAGE')} />
        <Button title="En side med top" onPress={openScreen('HUB_PAGE')} />
      </Group>,
    ],
  ],
  QrScanner: [
    [
      'QR codes and bar codes',
      <Group>
        <Button title="Scan en kode" onPress={openScreen('QR_SCANNER')} />
        <Button title="Scan et kort" onPress={openScreen('BARCODE_SCANNER')} />
      </Group>,
    ],
  ],
};
