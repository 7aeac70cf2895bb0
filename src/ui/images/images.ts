/* eslint-disable @typescript-eslint/no-require-imports -- Metro packages a picture where it is required. */
import { Image, type ImageSourcePropType } from 'react-native';

import { getCurrentLanguage } from '@/core/language/languageService';

/**
 * A packaged picture and the size in points at which it is drawn. With a size of 0 the caller's
 * style sets it.
 */
export type ImageConfig = {
  readonly image: ImageSourcePropType | null;
  readonly width: number;
  readonly height: number;
};

export const createImageConfig = (
  image: ImageSourcePropType | null,
  width: number,
  height: number,
): ImageConfig => ({ image, width, height });

/**
 * A picture is a number in a phone's bundle and an object with its size in a browser's. In tests
 * there is no size.
 */
const registeredSize = (image: ImageSourcePropType) => {
  const asset = typeof image === 'number' ? Image.resolveAssetSource?.(image) : image;
  return { width: 0, height: 0, ...asset };
};

/** For picture files that are `divisor` times as large as they are drawn. */
export const createResolveImageConfig = (image: ImageSourcePropType, divisor = 1): ImageConfig => {
  const { width, height } = registeredSize(image);
  return createImageConfig(image, Math.floor(width / divisor), Math.floor(height / divisor));
};

/** Those that no screen shows yet are in `dormant/images`. */
export const images = {
  mitVeloraTickets: createImageConfig(require('@/img/image/tickets.png'), 80, 110),
  mitVeloraVeloraCard: createImageConfig(require('@/img/image/veloraCard.png'), 80, 110),
  mitVeloraTurfoto: createImageConfig(require('@/img/image/ridePhotos.png'), 80, 110),
  add: createImageConfig(require('@/img/icons/add.png'), 20, 20),
  filter: createImageConfig(require('@/img/icons/filter.png'), 26, 29),
  navBackNew: createImageConfig(require('@/img/navigation/back.png'), 24, 24),
  navForwardNew: createImageConfig(require('@/img/navigation/forward.png'), 12, 20),
  navOval: createImageConfig(require('@/img/navigation/oval.png'), 148, 38),
  cross: createImageConfig(require('@/img/icons/cross.png'), 20, 20),
  alert: createImageConfig(require('@/img/icons/alert.png'), 20, 20),
  checkCircle: createImageConfig(require('@/img/icons/checkCircle.png'), 94, 94),
  check: createImageConfig(require('@/img/icons/check.png'), 30, 30),
  closer: createImageConfig(require('@/img/icons/cross.png'), 20, 20),
  star: createImageConfig(require('@/img/icons/star.png'), 28, 28),
  save: createImageConfig(require('@/img/icons/save.png'), 24, 24),
  save2022: createImageConfig(require('@/img/icons/save.png'), 24, 24),
  shareAndroid: createImageConfig(require('@/img/icons/shareAndroid.png'), 24, 24),
  shareIos: createImageConfig(require('@/img/icons/shareIos.png'), 28, 28),
  sharePaperPlane: createImageConfig(require('@/img/icons/paperPlane.png'), 24, 24),
  twoPhones: createImageConfig(require('@/img/icons/twoPhones.png'), 32, 32),
  phoneTwoCards: createImageConfig(require('@/img/icons/phoneTwoCards.png'), 32, 32),
  user: createImageConfig(require('@/img/icons/user.png'), 32, 32),
  email: createImageConfig(require('@/img/icons/email.png'), 32, 32),
  lockClosed: createImageConfig(require('@/img/icons/lockClosed.png'), 32, 32),
  lockOpen: createImageConfig(require('@/img/icons/lockOpen.png'), 32, 32),
  pen: createImageConfig(require('@/img/icons/pen.png'), 32, 32),
  balloon: createImageConfig(require('@/img/icons/balloon.png'), 32, 32),
  music: createImageConfig(require('@/img/icons/music.png'), 32, 32),
  passBalloon: createImageConfig(require('@/img/icons/balloon.png'), 32, 32),
  basket: createImageConfig(require('@/img/icons/basket.png'), 32, 32),
  zul: createImageConfig(require('@/img/zul/icon.png'), 32, 32),
  arrowRight: createImageConfig(require('@/img/icons/arrowRight.png'), 32, 32),
  info: createImageConfig(require('@/img/icons/info.png'), 32, 32),
  checkmark: createImageConfig(require('@/img/icons/check.png'), 32, 32),
  settings: createImageConfig(require('@/img/icons/settings.png'), 32, 32),
  eyeShow: createImageConfig(require('@/img/icons/eyeShow.png'), 32, 32),
  eyeHide: createImageConfig(require('@/img/icons/eyeHide.png'), 32, 32),
  calendar: createImageConfig(require('@/img/icons/calendar.png'), 32, 32),
  pass: createImageConfig(require('@/img/icons/pass.png'), 32, 32),
  addPass: createImageConfig(require('@/img/icons/addPass.png'), 32, 32),
  creditCard: createImageConfig(require('@/img/icons/creditCard.png'), 36, 24),
  clock: createImageConfig(require('@/img/icons/clock.png'), 28, 28),
  retry: createImageConfig(require('@/img/icons/retry.png'), 28, 28),
  error: createImageConfig(require('@/img/icons/error.png'), 28, 28),
  qr: createImageConfig(require('@/img/icons/qr.png'), 48, 48),
  warning: createImageConfig(require('@/img/icons/warning.png'), 48, 48),
  warningDiamond: createImageConfig(require('@/img/icons/warningDiamond.png'), 18, 18),
  diamond: createImageConfig(require('@/img/decor/diamond.png'), 153, 210),
  diamond2: createImageConfig(require('@/img/decor/diamondSolid.png'), 40, 55),
  mapPin: createImageConfig(require('@/img/icons/mapPin.png'), 28, 28),
  yt: createImageConfig(require('@/img/icons/youtube.png'), 24, 24),
  fb: createImageConfig(require('@/img/icons/facebook.png'), 24, 24),
  ig: createImageConfig(require('@/img/icons/instagram.png'), 24, 24),
  chevronRight: createImageConfig(require('@/img/icons/chevronRight.png'), 24, 24),
  home: createImageConfig(require('@/img/navigation/home.png'), 60, 60),
  mitVelora: createImageConfig(require('@/img/icons/user.png'), 32, 32),
  decorFleurUp: createImageConfig(require('@/img/decor/fleurUp.png'), 20, 18),
  decorFleurDown: createImageConfig(require('@/img/decor/fleurDown.png'), 20, 18),
  decorFleurLeft: createImageConfig(require('@/img/decor/fleurLeft.png'), 16, 23),
  decorFleurRight: createImageConfig(require('@/img/decor/fleurRight.png'), 16, 23),
  bgTileLight: createImageConfig(require('@/img/bg/light.png'), 0, 0),
  diamondBgOverlay: createImageConfig(require('@/img/bg/diamondOverlay.png'), 0, 0),
  newBgTileLight: createImageConfig(require('@/img/bg/light.png'), 480, 853),
  veloraLogo: createImageConfig(require('@/img/general/logo.png'), 116, 37),
  loadingBg: createImageConfig(require('@/img/bg/night.webp'), 320, 568),
  loadingLogo: createImageConfig(require('@/img/general/loadingLogo.png'), 165, 45.5),
  arrowHeadRight: createImageConfig(require('@/img/icons/arrowHeadRight.png'), 5, 9),
  phoneHalf: createImageConfig(require('@/img/image/phoneHalf.png'), 220, 170),
  homeImgFallback: createImageConfig(require('@/img/image/park.webp'), 390, 495),
  checkmarkCircle: createImageConfig(require('@/img/icons/checkCircle.png'), 32, 32),
  cameraFocusBarcode: createImageConfig(require('@/img/decor/focusBarcode.png'), 251, 180),
  cameraFocusNew: createImageConfig(require('@/img/decor/focus.png'), 240, 240),
  alertRidePhotos: createImageConfig(require('@/img/icons/ridePhotos.png'), 60, 60),
  gallery: createImageConfig(require('@/img/icons/gallery.png'), 32, 32),
  watermark: createImageConfig(require('@/img/image/watermark.png'), 300, 250),
  saveNew: createImageConfig(require('@/img/icons/save.png'), 28, 28),
  ticket: createImageConfig(require('@/img/ticket/ticket.png'), 60, 60),
  newTicket: createImageConfig(require('@/img/ticket/ticket.png'), 60, 60),
  varira: createImageConfig(require('@/img/ticket/tourPass.png'), 60, 60),
  zulOrnament: createImageConfig(require('@/img/zul/ornament.png'), 64, 16),
  zulRays: createImageConfig(require('@/img/zul/rays.png'), 756, 758),
  zulBenefitOrnament: createImageConfig(require('@/img/zul/benefitOrnament.png'), 317, 22),
  zulBenefitBg: createImageConfig(require('@/img/zul/campaign.png'), 327, 173),
  circlePlusSolid: createImageConfig(require('@/img/icons/plusSolid.png'), 32, 32),
  circleMinusSolid: createImageConfig(require('@/img/icons/minusSolid.png'), 32, 32),
  zulFilter: createImageConfig(require('@/img/icons/sliders.png'), 32, 32),
  present: createImageConfig(require('@/img/icons/present.png'), 32, 32),
  benefitGradient: createImageConfig(require('@/img/zul/benefitGradient.png'), 312, 120),
  zulCarouselPersonalLeft: createImageConfig(require('@/img/zul/personalLeft.png'), 327, 173),
  zulCarouselPersonalMiddle: createImageConfig(require('@/img/zul/personalMiddle.png'), 327, 173),
  zulCarouselPersonalRight: createImageConfig(require('@/img/zul/personalRight.png'), 327, 173),
  zulCarouselPersonalLeftRedeemed: createImageConfig(
    require('@/img/zul/personalLeftRedeemed.png'),
    327,
    173,
  ),
  zulCarouselPersonalMiddleRedeemed: createImageConfig(
    require('@/img/zul/personalMiddleRedeemed.png'),
    327,
    173,
  ),
  zulCarouselPersonalRightRedeemed: createImageConfig(
    require('@/img/zul/personalRightRedeemed.png'),
    327,
    173,
  ),
  zulCarouselCampaignRedeemed: createImageConfig(
    require('@/img/zul/campaignRedeemed.png'),
    327,
    173,
  ),
  zulHome: createImageConfig(require('@/img/zul/home.jpg'), 390, 844),
  zulLogo: createImageConfig(require('@/img/zul/logo.png'), 55, 61),
  zulLogoDecor: createImageConfig(require('@/img/zul/logo.png'), 46, 51),
  zulPushNotificationIcon: createImageConfig(require('@/img/zul/pushNotification.png'), 50, 50),
  mainEntranceIcon: createImageConfig(require('@/img/icons/entrance.png'), 32, 32),
  smallCheck: createImageConfig(require('@/img/icons/check.png'), 20, 20),
  camera: createImageConfig(require('@/img/icons/camera.png'), 24, 24),
  buttonSeeBarcode: createImageConfig(require('@/img/icons/barcode.png'), 48, 48),
  rollerCoaster: createImageConfig(require('@/img/image/rollerCoaster.png'), 73, 60),
  passBackgroundSilver: createImageConfig(require('@/img/pass/silver.png'), 182, 114),
  passBackgroundGold: createImageConfig(require('@/img/pass/gold.png'), 182, 114),
  passBackgroundGreen: createImageConfig(require('@/img/pass/green.png'), 182, 114),
  giftcardBackgroundSilver: createImageConfig(require('@/img/pass/giftSilver.png'), 182, 114),
  giftcardBackgroundGold: createImageConfig(require('@/img/pass/giftGold.png'), 182, 114),
  giftcardBackgroundGreen: createImageConfig(require('@/img/pass/giftGreen.png'), 182, 114),
  ticketCarouselWhiteItem: createImageConfig(require('@/img/ticket/white.png'), 280, 150),
  topPassBackroundSilver: createImageConfig(require('@/img/pass/topSilver.png'), 576, 576),
  topPassBackroundGold: createImageConfig(require('@/img/pass/topGold.png'), 576, 576),
  topPassBackroundGreen: createImageConfig(require('@/img/pass/topGreen.png'), 576, 576),
  topPassBackroundLightBlue: createImageConfig(require('@/img/pass/topLightBlue.png'), 576, 576),
  topPassBackroundBlue: createImageConfig(require('@/img/pass/topBlue.png'), 576, 576),
  topPassBackroundBlackGold: createImageConfig(require('@/img/pass/topBlackGold.png'), 576, 576),
  topPassBackroundBlack: createImageConfig(require('@/img/pass/topBlack.png'), 576, 576),
  passBackgroundTileGreen: createImageConfig(require('@/img/pass/tileGreen.png'), 309, 115),
  passBackgroundTileSilver: createImageConfig(require('@/img/pass/tileSilver.png'), 309, 115),
  passBackgroundTileGold: createImageConfig(require('@/img/pass/tileGold.png'), 309, 115),
  variraDetailBgGold: createImageConfig(require('@/img/ticket/detail.png'), 375, 727),
  newNavPilkos: createImageConfig(require('@/img/navigation/home.png'), 60, 60),
  newNavZul: createImageConfig(require('@/img/navigation/zul.png'), 32, 32),
  newNavMitvelora: createImageConfig(require('@/img/navigation/mitVelora.png'), 32, 32),
  newNavMore: createImageConfig(require('@/img/navigation/more.png'), 32, 32),
  newNavShop: createImageConfig(require('@/img/navigation/shop.png'), 32, 32),
  balloonLoader: createImageConfig(require('@/img/image/balloon.png'), 90, 130),
  newArrowRight: createImageConfig(require('@/img/icons/newArrowRight.png'), 29, 40),
  busySpinner: createImageConfig(require('@/img/general/busySpinner.png'), 116, 116),
  brokenTicket: createImageConfig(require('@/img/ticket/broken.png'), 242, 148),

  mobilePayColor: createResolveImageConfig(require('@/img/icons/mobilePay.png'), 3),
  capturePhotoButton: createResolveImageConfig(require('@/img/image/shutter.png'), 3),
  eventTicket: createResolveImageConfig(require('@/img/icons/eventTicket.png'), 3),
  campaignItemGradient: createResolveImageConfig(require('@/img/bg/campaignGradient.png'), 3),
  queueClosed: createResolveImageConfig(require('@/img/ride/closed.png'), 3),
  rideListItemPriceIcon: createResolveImageConfig(require('@/img/ride/ticketPrice.png'), 2),
  rideStarActive: createResolveImageConfig(require('@/img/ride/starActive.png'), 3),
  rideStarInActive: createResolveImageConfig(require('@/img/ride/starInactive.png'), 3),
  rideAction: createResolveImageConfig(require('@/img/ride/action.png'), 3),
  rideSpeed: createResolveImageConfig(require('@/img/ride/speed.png'), 3),
  rideAge: createResolveImageConfig(require('@/img/ride/age.png'), 3),
  rideHeight: createResolveImageConfig(require('@/img/ride/height.png'), 3),
  rideWheelchair: createResolveImageConfig(require('@/img/ride/wheelchair.png'), 3),
  rideHealth: createResolveImageConfig(require('@/img/ride/health.png'), 3),
  rideOpeningHours: createResolveImageConfig(require('@/img/ride/openingHours.png'), 3),
  ridePrice: createResolveImageConfig(require('@/img/ride/price.png'), 3),
  upgradePass1: createResolveImageConfig(require('@/img/image/upgradePass1.png'), 3),
  upgradePass2: createResolveImageConfig(require('@/img/image/upgradePass2.png'), 3),
  upgradeSplash: createResolveImageConfig(require('@/img/shop/band.png'), 2),
  upgradeGreenBand: createResolveImageConfig(require('@/img/shop/bandGreen.png'), 2),
  upgradeSilverBand: createResolveImageConfig(require('@/img/shop/bandSilver.png'), 2),
  upgradeGoldBand: createResolveImageConfig(require('@/img/shop/bandGold.png'), 2),
  digitalPackageTicket: createResolveImageConfig(require('@/img/digitalPackages/ticket.png'), 3),
  digitalPackageTourPass: createResolveImageConfig(
    require('@/img/digitalPackages/tourPass.png'),
    3,
  ),
  digitalPackageFood: createResolveImageConfig(require('@/img/digitalPackages/food.png'), 3),
  digitalPackageFish: createResolveImageConfig(require('@/img/digitalPackages/fish.png'), 3),
  digitalPackageRidePhoto: createResolveImageConfig(
    require('@/img/digitalPackages/ridePhoto.png'),
    3,
  ),
  digitalPackageWheel: createResolveImageConfig(require('@/img/digitalPackages/wheel.png'), 3),
  digitalPackageSpinner: createResolveImageConfig(require('@/img/digitalPackages/spinner.png'), 3),
  digitalPackageDiamonds: createResolveImageConfig(
    require('@/img/digitalPackages/diamonds.png'),
    3,
  ),
  digitalPackageFleur: createResolveImageConfig(require('@/img/digitalPackages/fleur.png'), 3),
  pushInfo: createResolveImageConfig(require('@/img/push/info.png'), 3),
  pushZul: createResolveImageConfig(require('@/img/push/zul.png'), 3),
  zulSwipeInfo: createResolveImageConfig(require('@/img/zul/swipeInfo.png'), 3),
  zulSwipeQRCode: createResolveImageConfig(require('@/img/zul/swipeQrCode.png'), 3),
  zulSwipeHiddenURL: createResolveImageConfig(require('@/img/zul/swipeLink.png'), 3),
  shopDiamondOverlay: createResolveImageConfig(require('@/img/shop/diamondOverlay.png'), 3),
  shopDefaultBackground: createResolveImageConfig(require('@/img/shop/front.png'), 3),
  shopBackground: createImageConfig(require('@/img/shop/background.png'), 390, 900),
  shopSeparator: createResolveImageConfig(require('@/img/shop/separator.png'), 3),
  veloraMan: createResolveImageConfig(require('@/img/image/veloraMan.png'), 3),
  exclamation: createResolveImageConfig(require('@/img/image/exclamation.png'), 3),
  alertTumel: createResolveImageConfig(require('@/img/image/mascot.png'), 3),
  singleTicket: createResolveImageConfig(require('@/img/ticket/single.png'), 3),
  swipeInfo: createResolveImageConfig(require('@/img/ticket/swipeInfo.png'), 3),
  returnToLocation: createResolveImageConfig(require('@/img/map/returnToLocation.png'), 3),
  carousels: createResolveImageConfig(require('@/img/map/rides.png'), 3),
  foodAndDrink: createResolveImageConfig(require('@/img/map/food.png'), 3),
  scenes: createResolveImageConfig(require('@/img/map/scenes.png'), 3),
  service: createResolveImageConfig(require('@/img/map/service.png'), 3),
  navPilkoBack: createResolveImageConfig(require('@/img/navigation/back.png'), 3),
  mapDistancePin: createResolveImageConfig(require('@/img/map/distance.png'), 3),
  mapOpeningHours: createResolveImageConfig(require('@/img/ride/openingHours.png'), 3),
  mapInformationPinBagage: createResolveImageConfig(
    require('@/img/map/informationpins/bagage.png'),
    3,
  ),
  mapInformationPinInformation: createResolveImageConfig(
    require('@/img/map/informationpins/information.png'),
    3,
  ),
  mapInformationPinRecycle: createResolveImageConfig(
    require('@/img/map/informationpins/recycle.png'),
    3,
  ),
  mapInformationPinTicket: createResolveImageConfig(
    require('@/img/map/informationpins/ticket.png'),
    3,
  ),
  mapInformationPinToilet: createResolveImageConfig(
    require('@/img/map/informationpins/toilet.png'),
    3,
  ),
  mapInformationPinAtm: createResolveImageConfig(require('@/img/map/informationpins/atm.png'), 3),
  mapInformationPinEntrance: createResolveImageConfig(
    require('@/img/map/informationpins/entrance.png'),
    3,
  ),
  mapFilterIcon: createResolveImageConfig(require('@/img/map/filter.png'), 3),
  mapDown: createResolveImageConfig(require('@/img/map/down.png'), 3),
} satisfies Record<string, ImageConfig>;

export type ImageKey = keyof typeof images;

/** Calendar pages for the days 1 to 31 of a month. */
export const programImages = [
  createImageConfig(require('@/img/program/1.png'), 25, 27),
  createImageConfig(require('@/img/program/2.png'), 25, 27),
  createImageConfig(require('@/img/program/3.png'), 25, 27),
  createImageConfig(require('@/img/program/4.png'), 25, 27),
  createImageConfig(require('@/img/program/5.png'), 25, 27),
  createImageConfig(require('@/img/program/6.png'), 25, 27),
  createImageConfig(require('@/img/program/7.png'), 25, 27),
  createImageConfig(require('@/img/program/8.png'), 25, 27),
  createImageConfig(require('@/img/program/9.png'), 25, 27),
  createImageConfig(require('@/img/program/10.png'), 25, 27),
  createImageConfig(require('@/img/program/11.png'), 25, 27),
  createImageConfig(require('@/img/program/12.png'), 25, 27),
  createImageConfig(require('@/img/program/13.png'), 25, 27),
  createImageConfig(require('@/img/program/14.png'), 25, 27),
  createImageConfig(require('@/img/program/15.png'), 25, 27),
  createImageConfig(require('@/img/program/16.png'), 25, 27),
  createImageConfig(require('@/img/program/17.png'), 25, 27),
  createImageConfig(require('@/img/program/18.png'), 25, 27),
  createImageConfig(require('@/img/program/19.png'), 25, 27),
  createImageConfig(require('@/img/program/20.png'), 25, 27),
  createImageConfig(require('@/img/program/21.png'), 25, 27),
  createImageConfig(require('@/img/program/22.png'), 25, 27),
  createImageConfig(require('@/img/program/23.png'), 25, 27),
  createImageConfig(require('@/img/program/24.png'), 25, 27),
  createImageConfig(require('@/img/program/25.png'), 25, 27),
  createImageConfig(require('@/img/program/26.png'), 25, 27),
  createImageConfig(require('@/img/program/27.png'), 25, 27),
  createImageConfig(require('@/img/program/28.png'), 25, 27),
  createImageConfig(require('@/img/program/29.png'), 25, 27),
  createImageConfig(require('@/img/program/30.png'), 25, 27),
  createImageConfig(require('@/img/program/31.png'), 25, 27),
];

export const localizedImages = {
  da: {
    iconTo: createImageConfig(require('@/img/localized/to-da.png'), 17, 26),
    iconOr: createImageConfig(require('@/img/localized/or-da.png'), 60, 60),
    digitalPackageCarouselItem: createImageConfig(
      require('@/img/localized/package-da.png'),
      280,
      150,
    ),
  },
  en: {
    iconTo: createImageConfig(require('@/img/localized/to-en.png'), 17, 26),
    iconOr: createImageConfig(require('@/img/localized/or-en.png'), 60, 60),
    digitalPackageCarouselItem: createImageConfig(
      require('@/img/localized/package-en.png'),
      280,
      150,
    ),
  },
};

type LocalizedImageKey = keyof typeof localizedImages.da;

export const getProgramWithDate = (day: number): ImageConfig | undefined => programImages[day - 1];

/** The calendar page of today, by the phone's clock. */
export const getProgram = () => getProgramWithDate(new Date().getDate());

export const getLocalizedImage = (key: LocalizedImageKey): ImageConfig =>
  localizedImages[getCurrentLanguage()][key];
