import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { useEqualSelector } from '@/core/store/hooks';
import { BarcodeImageType } from '@/features/account/profile/profileTypes';
import {
  MembershipNBACardInfo,
  MembershipNBASale,
  RecommendedActionsConfigCardInfo,
  RecommendedActionsConfigSale,
} from '@/features/passes/recommendedActions/membershipActions';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import type { SourcePass } from '@/features/passes/records/commonPass';
import { productsSelector } from '@/features/shop/products/productsSlice';
import { colors } from '@/ui/theme/colors';

const { ivoryBlackGold, gold, shopButtonGrey } = colors.identity;

/** What can be read on the face of a card of that colour. */
const inks: Partial<Record<string, string>> = {
  [BarcodeImageType.topPassBgBlackGold]: ivoryBlackGold,
  [BarcodeImageType.topPassBgBlue]: gold,
  [BarcodeImageType.topPassBgBlack]: gold,
};

export const getCardInk = ({ barcodeImageType }: SourcePass) =>
  inks[barcodeImageType ?? ''] ?? shopButtonGrey;

/** Cards of these kinds have nothing to do with the loyalty programme. */
export const hasLoyaltyLogo = ({ kind }: { kind?: string }) => !kind?.includes('KVR');

const nothing: string[] = [];

/** What was bought for the card on top; the first is written across its corner. */
export const useEntitlementTitle = ({ appliedEntitlements }: SourcePass): string | undefined =>
  useEqualSelector(productsSelector.getEntitlementTitle(appliedEntitlements ?? nothing))[0];

/** These are offers; a payment that failed is told on the card's own page. */
const onFace: readonly number[] = [
  MembershipNBASale.UpgradeSubscriptionOffer,
  MembershipNBASale.UpgradeGiftcardOffer,
  MembershipNBASale.AddSubscriptionPayment,
];

/** What the face of a card says besides its holder's name. */
export function useCardFacts({ isMitVelora, isExpired, pass }: CardCarouselItem) {
  const getText = useGetText();
  const { details } = pass;
  const hasHolder = !isMitVelora || !details || Boolean(details.hasUser);
  const veilId: TextId | undefined =
    (!hasHolder && 'NewPassOverlayNotActiveYet') ||
    (isExpired && 'VeloraCardsExpiredLabel') ||
    undefined;

  const sale = details?.recommendedActionSale ?? MembershipNBASale.Undefined;
  const offerId = onFace.includes(sale)
    ? RecommendedActionsConfigSale[sale]?.titleLabelId
    : undefined;

  const waiting = RecommendedActionsConfigCardInfo[MembershipNBACardInfo.WaitUntilValid];
  const validFrom =
    details?.showActiveFromDate && details.activeFromDate
      ? getText(waiting?.titleLabelId).replace('{placeholder.date}', details.activeFromDate)
      : '';
  return {
    /** Covers a card that does not open the gate. */
    veil: veilId && getText(veilId),
    name: hasHolder ? `${pass.firstName ?? ''} ${pass.lastName ?? ''}`.trim() : '',
    offer: offerId && getText(offerId),
    validFrom,
  };
}
