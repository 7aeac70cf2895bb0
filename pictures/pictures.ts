import { parkGround } from '../src/features/map/map/parkGround';
import { colors } from '../src/ui/theme/colors';

import {
  arrival,
  computerGround,
  dusk,
  frontPage,
  glassDiamonds,
  homeDiamond,
  nightPaper,
  paper,
  rays,
  shopFront,
  shopSheet,
} from './backgrounds';
import { calendarLeaf, iconMedal, wordBetween, zulEmblem, zulLogo } from './badges';
import { band, benefitFace, type CardColor, cardFace, cardPage } from './cards';
import { iconAt } from './icons';
import { iconPictures } from './iconTable';
import { illustrations, packagePictures } from './illustrations';
import { inks, mix } from './inks';
import { letters } from './letters';
import { logo, wideLogo } from './logo';
import { mapPictures } from './mapPictures';
import { diamond, fleur, lantern, wheel } from './ornaments';
import { parkPictures } from './park/parkPictures';
import { parkGrounds } from './parkGrounds';
import { phoneAssets } from './phoneAssets';
import { middle, row, type Picture } from './picture';
import * as signs from './signs';
import { circle, path, place, raised, rect } from './svg';
import { ticket, ticketFace, ticketPage, tornTicket } from './tickets';

const { identity } = colors;
const navigation = {
  'navigation/home': row(60, 60, () =>
    place(lantern({ radius: 17.6, weight: 3.3, cord: 8, tassel: 10.5 }), { x: 30, y: 27.8 }),
  ),
  'navigation/oval': row(
    148,
    38,
    () =>
      raised(path('M16 38C43 38 46 16 74 16S105 38 132 38Z', inks.white), {
        blur: 4,
        down: -3,
        strength: 1,
        color: colors.context.tabShadow,
      }),
    { quality: 'full' },
  ),
  'navigation/zul': row(32, 32, middle(32, zulEmblem(15, inks.gold, 16))),
  'navigation/mitVelora': row(
    32,
    32,
    middle(32, iconAt('circle-user-round', { size: 30, weight: 1.7 })),
  ),
  'navigation/shop': row(32, 32, middle(32, iconAt('shopping-basket', { size: 30, weight: 1.7 }))),
  'navigation/more': row(32, 32, middle(32, iconAt('menu', { size: 30, weight: 1.7 }))),
};

const icons = {
  'icons/filtered': row(26, 29, signs.setFilter),
  'icons/twoPhones': row(32, 32, signs.twoPhones),
  'icons/phoneTwoCards': row(32, 32, signs.phoneWithCards),
  'icons/entrance': row(32, 32, signs.gate),
  'icons/plusSolid': row(32, 32, signs.disc(32, signs.plusCut)),
  'icons/minusSolid': row(32, 32, signs.disc(32, signs.minusCut)),
  'icons/checkSolid': row(20, 20, signs.disc(20, signs.checkCut)),
  'icons/creditCard': row(36, 24, signs.bankCard),
  'icons/mobilePay': row(36, 24, () => signs.phonePayment(identity.facebook)),
  'icons/facebook': row(24, 24, signs.socialSigns.facebook),
  'icons/youtube': row(24, 24, signs.socialSigns.youtube),
  'icons/instagram': row(24, 24, signs.socialSigns.instagram),
  'icons/more': row(21, 5, signs.dots(21, 5, 3, 2)),
  'icons/arrowHeadUp': row(9, 5, signs.arrowHead(9, 5, 'M1.2 4.1L4.5 1L7.8 4.1')),
  'icons/arrowHeadDown': row(9, 5, signs.arrowHead(9, 5, 'M1.2 0.9L4.5 4L7.8 0.9')),
  'icons/arrowHeadRight': row(5, 9, () => path('M0.4 0.4L4.8 4.5L0.4 8.6Z', inks.black)),
  'icons/warningDiamond': row(
    18,
    18,
    () =>
      place(diamond(17, 17, { fill: inks.redDeep }), { x: 9, y: 9 }) +
      rect(8.2, 4.8, 1.6, 5.4, { rx: 0.8, fill: inks.white }) +
      circle(9, 12.6, 1, inks.white),
  ),
  'login/Shape': row(18, 21, () => place(signs.apple(), { x: -3, y: -1 })),
  'login/mail': row(24, 18, () =>
    place(iconAt('mail', { size: 24, color: inks.ivory, weight: 1.9 }), { x: 12, y: 9 }),
  ),
  'login/FacebookWhite': row(12, 21, () => signs.friendsLetter(inks.white)),
  'ride/starActive': row(18, 18, middle(18, iconAt('star', { size: 18, fill: inks.gold }))),
  'ride/starInactive': row(
    18,
    18,
    middle(
      18,
      iconAt('star', { size: 18, color: identity.greyUltraLight, fill: identity.greyUltraLight }),
    ),
  ),
};

const turnedFleur = (turn: number) => () =>
  place(place(fleur(), { x: -10, y: -9 }), { x: 8, y: 11.5, turn, scale: 0.88, scaleX: 1.1 });

const decor = {
  'decor/fleurUp': row(20, 18, () => fleur()),
  'decor/fleurDown': row(20, 18, () => place(fleur(), { y: 18, scale: -1, scaleX: 1 })),
  'decor/fleurLeft': row(16, 23, turnedFleur(-90)),
  'decor/fleurRight': row(16, 23, turnedFleur(90)),
  'decor/line': row(319, 1, () => rect(0, 0, 319, 1, inks.gold)),
  'decor/dotted': row(249, 3, signs.dots(249, 3, 50, 0.8)),
  'decor/diamond': row(153, 210, homeDiamond(inks.white, inks.paper, inks.gold)),
  'decor/diamondGold': row(153, 210, homeDiamond(inks.goldBright, inks.gold, inks.paper)),
  'decor/diamondGreen': row(
    153,
    210,
    homeDiamond(
      identity.rideDiamondGreen,
      mix(identity.rideDiamondGreen, inks.black, 0.15),
      inks.paper,
    ),
  ),
  'decor/diamondSolid': row(110, 151, () =>
    place(diamond(110, 151, { fill: inks.black }), { x: 55, y: 75.5 }),
  ),
  'decor/heroOval': row(750, 115, () => path('M0 115V92Q375 -92 750 92V115Z', inks.paper), {
    scale: 1,
  }),
  'decor/focus': row(240, 240, signs.focus(240, 240, 12)),
  'decor/focusBarcode': row(251, 180, signs.focus(251, 180, 3)),
  'decor/cornerLeft': row(65, 67, () => place(fleur(), { x: 12, y: 14, scale: 2 })),
  'decor/cornerRight': row(65, 67, () => place(fleur(), { x: 12, y: 14, scale: 2 })),
};

const general = {
  'general/logo': row(116, 37, () => logo()),
  'general/loadingLogo': row(165, 45.5, () => wideLogo()),
  'general/busySpinner': row(116, 116, middle(116, wheel(57))),
};

const backgrounds = {
  'bg/darkPattern': row(480, 864, nightPaper, { scale: 1.5 }),
  'bg/light': row(480, 853, paper, { scale: 2 }),
  'bg/diamondOverlay': row(390, 450, glassDiamonds(390, 450, 132.5), { scale: 2 }),
  'bg/campaignGradient': row(338, 130, dusk(338, 130), { quality: 'full' }),
};

/** A card's page is as wide as the window, so its picture is drawn larger. */
const cardPageScale = 1.5;
const cardColors: Record<CardColor, string> = {
  green: 'Green',
  silver: 'Silver',
  gold: 'Gold',
  lightBlue: 'LightBlue',
  blue: 'Blue',
  black: 'Black',
  blackGold: 'BlackGold',
};
const passes = {
  ...Object.fromEntries(
    Object.entries(cardColors).map(([color, name]) => [
      `pass/top${name}`,
      row(576, 576, cardPage(color as CardColor), { scale: cardPageScale }),
    ]),
  ),
  ...Object.fromEntries(
    (['green', 'silver', 'gold'] as const).flatMap((color) => [
      [`pass/${color}`, row(182, 114, cardFace(color, 182, 114))],
      [`pass/gift${cardColors[color]}`, row(182, 114, cardFace(color, 182, 114, { gift: true }))],
      // The shop stretches it to the height of its tiles.
      [`pass/tile${cardColors[color]}`, row(309, 330, cardFace(color, 309, 330), { scale: 1.5 })],
    ]),
  ),
};

const tickets = {
  'ticket/white': row(280, 150, () => ticketFace(280, 150)),
  'ticket/gold': row(280, 150, () => ticketFace(280, 150, true)),
  'ticket/detail': row(375, 727, ticketPage, { scale: 2 }),
  'ticket/broken': row(242, 148, tornTicket),
  'ticket/ticket': row(60, 60, () => place(ticket(), { x: 30, y: 30, scale: 0.66, turn: -18 })),
  'ticket/tourPass': row(60, 60, () =>
    place(ticket({ gold: true, sign: 'lantern' }), { x: 30, y: 30, scale: 0.66, turn: -18 }),
  ),
  'ticket/single': row(
    200,
    130,
    () =>
      place(ticket({ gold: true, sign: 'lantern' }), { x: 106, y: 70, scale: 1.7, turn: 8 }) +
      place(ticket(), { x: 96, y: 62, scale: 1.7, turn: -7 }),
  ),
  'ticket/swipeInfo': row(130, 130, iconMedal(130, 'pointer')),
};

const shop = {
  'shop/band': row(309, 29, band(inks.gold), { scale: 2 }),
  'shop/bandGold': row(309, 29, band(mix(identity.shopButtonBronze, inks.gold, 0.45)), {
    scale: 2,
  }),
  'shop/bandSilver': row(309, 29, band(identity.greyExtraLight), { scale: 2 }),
  'shop/bandGreen': row(309, 29, band(inks.green), { scale: 2 }),
  'shop/separator': row(249, 14, signs.separator),
  'shop/buttonPattern': row(327, 96, cardFace('gold', 327, 96), { scale: 1.5 }),
  'shop/front': row(390, 400, shopFront, { scale: 3 }),
  // Android halves pictures of more than 2048 pixels.
  'shop/background': row(390, 900, shopSheet, { scale: 2.27 }),
  'shop/diamondOverlay': row(312, 500, glassDiamonds(312, 500, 104), { scale: 3 }),
};

const zul = {
  'zul/icon': row(32, 32, middle(32, zulEmblem(15, inks.gold, 16))),
  'zul/logo': row(55, 61, () => zulLogo()),
  'zul/ornament': row(64, 16, signs.sprig),
  'zul/benefitOrnament': row(317, 22, signs.arches),
  'zul/rays': row(756, 758, rays, { scale: 1 }),
  'zul/campaign': row(327, 173, benefitFace({ campaign: true })),
  'zul/campaignRedeemed': row(327, 173, benefitFace({ campaign: true, used: true })),
  'zul/personalLeft': row(327, 173, benefitFace({ end: -1 })),
  'zul/personalMiddle': row(327, 173, benefitFace({})),
  'zul/personalRight': row(327, 173, benefitFace({ end: 1 })),
  'zul/personalLeftRedeemed': row(327, 173, benefitFace({ end: -1, used: true })),
  'zul/personalMiddleRedeemed': row(327, 173, benefitFace({ used: true })),
  'zul/personalRightRedeemed': row(327, 173, benefitFace({ end: 1, used: true })),
  'zul/benefitGradient': row(312, 120, dusk(312, 120), { quality: 'full' }),
  'zul/pushNotification': row(50, 50, middle(50, iconAt('bell-ring', { size: 46, weight: 2.4 }))),
  'zul/swipeInfo': row(130, 130, iconMedal(130, 'hand-heart')),
  'zul/swipeQrCode': row(130, 130, iconMedal(130, 'qr-code')),
  'zul/swipeLink': row(130, 130, iconMedal(130, 'link')),
};

const days = Object.fromEntries(
  Array.from({ length: 31 }, (_, index) => [
    `program/${index + 1}`,
    row(25, 27, calendarLeaf(index + 1)),
  ]),
);

const words = {
  da: { to: 'til', or: 'eller', package: 'PAKKE' },
  en: { to: 'to', or: 'or', package: 'PACKAGE' },
};
const localized = Object.fromEntries(
  Object.entries(words).flatMap(([language, { to, or, package: name }]) => [
    [`localized/to-${language}`, row(17, 26, wordBetween(to, 17, 26, 12))],
    [`localized/or-${language}`, row(60, 60, wordBetween(or, 60, 60, or === 'or' ? 26 : 22))],
    [
      `localized/package-${language}`,
      row(
        280,
        150,
        () =>
          ticketFace(280, 150, true) +
          letters(name, { x: 140, y: 86, size: 34, fill: inks.paper, spacing: 2 }),
      ),
    ],
  ]),
);

const registry = Object.fromEntries(
  Object.entries({
    ...navigation,
    ...icons,
    ...decor,
    ...general,
    ...backgrounds,
    ...passes,
    ...tickets,
    ...shop,
    ...zul,
    ...illustrations,
    ...packagePictures,
    ...mapPictures,
    ...days,
    ...localized,
  }).map(([file, picture]) => [`src/img/${file}.png`, picture]),
);

/** All drawn pictures, by file. */
export const pictures: Record<string, Picture> = {
  ...iconPictures,
  ...registry,
  // A large picture, and the first that a browser loads: as WebP it is half the size.
  'src/img/bg/night.webp': row(320, 568, arrival),
  'src/img/image/park.webp': row(390, 495, frontPage),
  'src/img/map/park.svg': row(parkGround.width, parkGround.height, parkGrounds, { scale: 1 }),
  'public/computer.webp': row(1600, 1000, computerGround, { scale: 1.5 }),
  ...phoneAssets,
  ...parkPictures,
  'pictures/logo.svg': row(116, 37, () => logo()),
};
