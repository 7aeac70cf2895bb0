import type { GalleryPage } from '@/app/gallery/galleryPage';
import { images } from '@/ui/images/images';
import { Heading } from '@/ui/text/Heading';
import { HeadingDecor } from '@/ui/text/HeadingDecor';
import { getLongWordWrapProps } from '@/ui/text/longWords';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextIconFont } from '@/ui/text/TextIconFont';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { HeroicCondensed } from '@/ui/theme/fonts';

const long =
  'Når lamperne tændes over søen, begynder aftenens koncert på plænen. Tag et tæppe med, og find en plads under kastanjetræerne.';

const html = `<h2>Sådan finder du os</h2>
  <p>Tag <b>metroen</b> til Velora Station, og gå <i>fem minutter</i> gennem parken.
  <a href="app:502">Se vejen på kortet</a>, eller <a href="mailto:hej@velora.test">skriv til os</a>.</p>
  <ul><li>Barnevogne må gerne komme med</li><li>Hunde i snor er velkomne frem til klokken 18, hvor fyrværkeriet gøres klar</li></ul>
  <script>alert('never')</script>
  <p>Husk <a href="javascript:alert('never')">din billet</a>.</p>`;

export const texts: GalleryPage = {
  Heading: [
    ['small', <Heading title="Aftenens program" />],
    ['medium, long', <Heading size="medium" title="Fyrværkeri, æbleskiver og karruseller" />],
    [
      'xl, two lines',
      <Heading
        size="xl"
        caps={false}
        numberOfLines={2}
        title="Pyglyngyg, fyrværkeri og lygter på søen"
      />,
    ],
    ['large, as written', <Heading size="large" caps={false} title="Velkommen til Velora" />],
    [
      'xl, one word that has to fit',
      <Heading
        center
        size="xl"
        caps={false}
        title="Sommerferiesæsonkort"
        {...getLongWordWrapProps('Sommerferiesæsonkort')}
      />,
    ],
  ],
  HeadingDecor: [
    [
      'with a description',
      <HeadingDecor
        title="Glemt adgangskode?"
        description="Skriv din e-mail, så sender vi dig et link til en ny."
      />,
    ],
    [
      'large, with a picture',
      <HeadingDecor
        large
        topIcon={images.zulLogo}
        topIconSize={132}
        noTint
        title="Zul"
        description="Fordele for dig, der kommer tit"
        descriptionGold={false}
        descriptionItalic
      />,
    ],
  ],
  TextPlain: [
    ['small', <TextPlain text={long} />],
    ['large, gold', <TextPlain gold size="large" text={long} />],
    ['medium, bold, centred', <TextPlain bold center size="medium" text="Parken åbner kl. 11" />],
    ['two lines', <TextPlain numberOfLines={2} text={long} />],
    ['one line', <TextPlain numberOfLines={1} text={long} />],
    [
      'condensed',
      <TextPlain
        caps
        text="Køb billet"
        textStyle={{ fontFamily: HeroicCondensed.Bold, fontSize: 20 }}
      />,
    ],
    ['ivory', <TextPlain ivory center size="xl" text="Lyset i haven" />, 'dark'],
  ],
  TextIconFont: [
    [
      'words of titles as ornaments',
      <TextIconFont title="Karrusel {placeholder.and} candyfloss" />,
    ],
    [
      'condensed capitals',
      <TextIconFont
        caps
        title="Fra 120 kr {placeholder.to} 240 kr"
        fontFamily={HeroicCondensed.Bold}
        color={colors.identity.gold}
      />,
    ],
  ],
  ParsedTextHtml: [
    ['small main headers', <ParsedTextHtml smallMainHeaders fontSize={15} text={html} />],
    [
      'centred, italic, on dark',
      <ParsedTextHtml
        center
        italic
        color={colors.identity.ivory}
        text="<p>Kun for <b>medlemmer</b>. <a href='app:1'>Bliv medlem</a></p>"
      />,
      'dark',
    ],
  ],
};
