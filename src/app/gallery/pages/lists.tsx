import type { GalleryPage } from '@/app/gallery/galleryPage';
import { Icon } from '@/ui/images/Icon';
import { Group } from '@/ui/layout/Group';
import { ListRowCheckbox } from '@/ui/lists/ListRowCheckbox';
import { ListRowClear } from '@/ui/lists/ListRowClear';
import { ListRowInfoField } from '@/ui/lists/ListRowInfoField';
import { ListSectionHeader } from '@/ui/lists/ListSectionHeader';
import { Separator } from '@/ui/lists/Separator';

const press = () => {};

export const lists: GalleryPage = {
  ListSectionHeader: [['', <ListSectionHeader title="Mine oplysninger" />]],
  ListRowClear: [
    [
      'with and without an icon',
      <Group>
        <ListRowClear title="Gemte betalingskort" onPress={press} />
        <ListRowClear
          icon="info"
          title="Betingelser for sæsonkort og abonnementer"
          onPress={press}
        />
        <ListRowClear icon="settings" title="Indstillinger" onPress={press} />
      </Group>,
    ],
  ],
  ListRowInfoField: [
    [
      'one line',
      <ListRowInfoField label="Navn" value="Anna Margrethe Østergaard" onPress={press} />,
    ],
    [
      'three lines',
      <ListRowInfoField
        label="Adresse"
        value={['Vesterbrogade 3, 2. tv.', '1630 København V', 'Danmark']}
        onPress={press}
      />,
    ],
    [
      'not to be changed',
      <ListRowInfoField editable={false} label="E-mail" value="anna@velora.test" />,
    ],
    [
      'dark',
      <ListRowInfoField theme="dark" icon="user" label="Navn" value="Anna" onPress={press} />,
      'dark',
    ],
  ],
  ListRowCheckbox: [
    [
      'checkboxes',
      <Group>
        <ListRowCheckbox checked title="Forlystelser" />
        <ListRowCheckbox icon="music" title="Koncerter på plænen og i pavillonen" />
      </Group>,
    ],
    ['dark', <ListRowCheckbox checked theme="dark" title="Dansk" />, 'dark'],
  ],
  Separator: [
    ['', <Separator noMargin text="I dag i haven" />],
    ['long', <Separator noMargin text="Sommerens koncerter og forestillinger" />],
  ],
  Icon: [
    [
      'tiny, small, medium, large',
      <Group style={{ flexDirection: 'row', alignItems: 'center', gap: 20 }}>
        <Icon gold name="balloon" size="tiny" />
        <Icon gold name="balloon" />
        <Icon gold name="balloon" size="medium" />
        <Icon name="balloon" size="large" />
      </Group>,
    ],
  ],
};
