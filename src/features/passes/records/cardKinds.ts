import { KindType } from '@/features/account/profile/profileTypes';
import { images, type ImageConfig } from '@/ui/images/images';
import { colors } from '@/ui/theme/colors';

/** How a kind of season card looks where the server sends no picture of its own. */
type CardKindLook = {
  background: ImageConfig;
  /** The same for a card that was given away and has no holder yet. */
  giftBackground: ImageConfig;
  /** Wide and low. */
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

/** All other kinds are green. */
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
