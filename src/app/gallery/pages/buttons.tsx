import type { GalleryPage } from '@/app/gallery/galleryPage';
import { Button } from '@/ui/buttons/Button';
import { ButtonBasket } from '@/ui/buttons/ButtonBasket';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { Group } from '@/ui/layout/Group';

const press = () => {};
const usual = { onPress: press };

export const buttons: GalleryPage = {
  Button: [
    ['light', <Button {...usual} title="Log ind" />],
    ['a box', <Button {...usual} round={false} title="Log ind" />],
    ['disabled', <Button {...usual} disabled title="Log ind" />],
    [
      'in a group',
      <Group>
        <Button {...usual} theme="dark" type="email" title="Fortsæt med e-mail" />
        <Button {...usual} theme="facebook" type="facebook" title="Fortsæt med Facebook" />
        <Button {...usual} theme="black" type="apple" title="Fortsæt med Apple" />
      </Group>,
    ],
    [
      'a long title',
      <Button {...usual} theme="green" title="Acceptér handelsbetingelserne og gå til betaling" />,
    ],
    ['alert', <Button {...usual} theme="alert" title="Slet min konto" />],
    [
      'pictures',
      <Group>
        <Button {...usual} theme="shopSelect" type="cta" title="Vælg dato" />
        <Button {...usual} theme="shopSelect" type="cta-minus" title="Fjern kort" />
        <Button {...usual} theme="shopSelect" type="cta-right" title="Se alle billetter" />
        <Button {...usual} theme="shopSelect" type="calendar" title="Læg i kalender" />
        <Button {...usual} theme="black" type="qr" title="Vis kode" />
      </Group>,
    ],
    [
      'intermediate, transparent',
      <Button {...usual} caps={false} size="intermediate" theme="transparent" title="Ikke nu" />,
    ],
    ['upsell', <Button {...usual} caps={false} size="upsell" title="Opgradér for 95 kr" />],
    ['bold', <Button {...usual} bold caps={false} title="Køb turpas" />],
  ],
  ButtonBasket: [
    ['normal', <ButtonBasket {...usual} title="Læg i kurv" />],
    ['disabled', <ButtonBasket {...usual} disabled title="Læg i kurv" />],
  ],
  ButtonShy: [
    [
      'grey, with an arrow',
      <ButtonShy arrow theme="grey" size="medium" title="Glemt adgangskode?" onPress={press} />,
    ],
    [
      'gold, at the right',
      <ButtonShy
        caps
        align="right"
        theme="dark"
        size="button"
        title="Spring over"
        onPress={press}
      />,
    ],
    ['white', <ButtonShy caps size="button" title="Opret konto" onPress={press} />, 'dark'],
    ['ivory', <ButtonShy theme="veryLight" size="large" title="Ikke nu" onPress={press} />, 'dark'],
  ],
};
