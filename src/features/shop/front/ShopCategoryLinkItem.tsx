import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import {
  ShopCategoryLinksLinkType,
  type ShopCategoryLink,
} from '@/features/park/products/assembleCategories';
import { displayPrice } from '@/features/park/products/displayPrice';
import { initMembershipShopRequest } from '@/features/seasonCards/basket/membershipShopActions';
import { appLinkRequest, rawLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { images } from '@/ui/images/images';
import { colors } from '@/ui/theme/colors';

import { CardButton } from './CardButton';
import { lowestPrices } from './lowestPrices';

function follow({ id, title, linkType, categoryLink }: ShopCategoryLink) {
  if (linkType === ShopCategoryLinksLinkType.Memberships) {
    return initMembershipShopRequest(id, title);
  }
  return categoryLink
    ? rawLinkRequest(categoryLink)
    : appLinkRequest(scenes.getShopCategoryScene(id));
}

/** A row on the first page of the shop. Without a price it shows the lowest of its categories. */
export function ShopCategoryLinkItem({ link }: { link: ShopCategoryLink }) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const lowest = useAppSelector(lowestPrices)[link.id];
  return (
    <CardButton
      cardType={images.newTicket}
      image={link.image}
      title={link.title}
      subtitle={link.subtitle}
      priceLabel={link.priceLabel}
      price={link.price || displayPrice(getText, lowest)}
      bgColor={colors.identity.white}
      onPress={() => dispatch(follow(link))}
    />
  );
}
