import { KindType } from '@/features/member/profile/profileTypes';
import { images, type ImageConfig } from '@/ui/images/images';
import { colors } from '@/ui/theme/colors';

/** Look of a kind of season card, used if the server sends no picture. */
type CardKindLook = {
  background: ImageConfig;
  /** Background of a gift card that has no holder yet. */
  giftBackground: ImageConfig;
  /** Wide, low version of the picture. */
  tile: ImageConfig;
  border: string;
};

const { identity } = colors;

const green: CardKindLook = {
  background: images.passBackgroundGreen,
  giftBackground: images.giftcardBackgroundGreen,
  tile: images.passBackgroundTileGreen,
  border: identity.darkTurqouise,
};

/** Kinds that are not listed here are green. */
const looks: Partial<Record<string, CardKindLook>> = {
  [KindType.SilverCard]: {
    background: images.passBackgroundSilver,
    giftBackground: images.giftcardBackgroundSilver,
    tile: images.passBackgroundTileSilver,
    border: identity.greyVeryLight,
  },
  [KindType.GoldCard]: {
    background: images.passBackgroundGold,
    giftBackground: images.giftcardBackgroundGold,
    tile: images.passBackgroundTileGold,
    border: identity.gold,
  },
};

export const getCardKindLook = (kindType: string | undefined) => looks[kindType ?? ''] ?? green;
