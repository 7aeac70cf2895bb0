import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { useEqualSelector } from '@/core/store/hooks';
import { BarcodeImageType } from '@/features/member/profile/profileTypes';
import { productsSelector } from '@/features/park/products/productsSlice';
import {
  MembershipNBACardInfo,
  MembershipNBASale,
  RecommendedActionsConfigCardInfo,
  RecommendedActionsConfigSale,
} from '@/features/passes/recommendedActions/recommendedActionConfigs';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import type { SourcePass } from '@/features/passes/records/commonPass';
import { colors } from '@/ui/theme/colors';

const { ivoryBlackGold, gold, shopButtonGrey } = colors.identity;

/** Text colours that are readable on these card backgrounds. */
const textColors: Partial<Record<string, string>> = {
  [BarcodeImageType.topPassBgBlackGold]: ivoryBlackGold,
  [BarcodeImageType.topPassBgBlue]: gold,
  [BarcodeImageType.topPassBgBlack]: gold,
};

export const getCardTextColor = ({ barcodeImageType }: SourcePass) =>
  textColors[barcodeImageType ?? ''] ?? shopButtonGrey;

/** False for "KVR" cards, which are not part of the loyalty programme. */
export const hasLoyaltyLogo = ({ kind }: { kind?: string }) => !kind?.includes('KVR');

const noEntitlements: string[] = [];

/** The first extra bought for the card. It is shown on the corner ribbon. */
export const useEntitlementTitle = ({ appliedEntitlements }: SourcePass): string | undefined =>
  useEqualSelector(productsSelector.getEntitlementTitle(appliedEntitlements ?? noEntitlements))[0];

/** The texts on the front of a card. */
export function useCardFacts({ isMitVelora, isExpired, pass }: CardCarouselItem) {
  const getText = useGetText();
  const { details } = pass;
  const hasHolder = !isMitVelora || !details || Boolean(details.hasUser);
  const statusId: TextId | undefined =
    (!hasHolder && 'NewPassOverlayNotActiveYet') ||
    (isExpired && 'VeloraCardsExpiredLabel') ||
    undefined;

  const sale = details?.recommendedActionSale ?? MembershipNBASale.Undefined;
  const offerId = RecommendedActionsConfigSale[sale]?.titleLabelId;

  const waiting = RecommendedActionsConfigCardInfo[MembershipNBACardInfo.WaitUntilValid];
  const validFrom =
    details?.showActiveFromDate && details.activeFromDate
      ? getText(waiting?.titleLabelId).replace('{placeholder.date}', details.activeFromDate)
      : '';
  return {
    /** Text over a card that cannot be used at the gate. */
    status: statusId && getText(statusId),
    name: hasHolder ? `${pass.firstName ?? ''} ${pass.lastName ?? ''}`.trim() : '',
    offer: offerId && getText(offerId),
    validFrom,
  };
}
