/*
 * Ties a season card page to the one start date that the cards in the basket share. The date
 * itself lives in the basket slice, and `findStart` matches it with the server's options to get
 * its label. Local state only remembers whether this user has settled on it and which date was
 * last picked here. `choose` opens the date scene, whose callbacks write to both places.
 */
import { useState } from 'react';

import type { AppState } from '@/core/store/appState';
import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { trackLogShopEvent } from '@/engagement/tracking/shopEvents';
import type { MembershipProduct } from '@/features/park/products/assembleProducts';
import { membershipBasketSelectors } from '@/features/seasonCards/basket/membershipBasketSlice';
import { toggleMembershipStartDateRequest } from '@/features/seasonCards/basket/membershipShopActions';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';

import { seasonCardStart } from './seasonCardStart';
import { useOpenBasket } from './useOpenBasket';

/** The start of all cards in the basket, if the server has sent a label for it. */
export const findStart = (state: AppState) => {
  // Undefined while the options are not loaded, when no option has the wanted value, or when the
  // one that has it carries no label.
  const wanted = membershipBasketSelectors.wantedStartDate(state);
  return membershipBasketSelectors
    .membershipOptions(state)
    ?.validFrom?.find(({ value, label }) => value === wanted && label);
};

/** The start of the card. A user who has none in the basket yet must choose it first. */
export function useSeasonCardStart(product: MembershipProduct | undefined) {
  const dispatch = useAppDispatch();
  useOpenBasket();
  const basket = useAppSelector(membershipBasketSelectors.basket);
  const wanted = useEqualSelector(membershipBasketSelectors.wantedLines);
  const validFrom = useAppSelector(membershipBasketSelectors.membershipOptions)?.validFrom ?? [];
  const options = validFrom.filter(({ label }) => label);
  const start = useAppSelector(findStart);
  const hasCard = useAppSelector(membershipBasketSelectors.wantedQuantity(product?.id)) > 0;
  // `hasCard` counts only on the first render. A card that enters the basket later does not set
  // this; the date scene does, through `handleChangedStartDate`.
  const [isChosen, setIsChosen] = useState(hasCard);
  const [reportedDate, setReportedDate] = useState<string>();
  const label = isChosen && start ? start.label.toUpperCase() : undefined;

  const choose = () => {
    trackLogShopEvent('choose_date');
    // Counts basket lines, not cards: with product A open and lines A×1, B×0 and C×2, only C
    // remains, so the scene gets 1.
    const others = wanted.filter(
      ({ productId, quantity }) => quantity > 0 && productId !== product?.id,
    );
    dispatch(
      appLinkRequest(
        scenes.getSelectMembershipStartDateScene({
          options: options.map((option) => ({ ...option, title: option.label.toUpperCase() })),
          titleId: 'AppTicketChooseDate',
          value: start?.value,
          showChecked: isChosen,
          basket: { ...basket, subscriptionValidFromValue: start?.value },
          differentVeloraCardsInBasket: others.length,
          onChange: (value) => {
            // Set by a pick in the scene alone, so a date that was already in the basket is not
            // reported.
            setReportedDate(seasonCardStart(value).date);
            dispatch(toggleMembershipStartDateRequest(value));
          },
          handleChangedStartDate: setIsChosen,
        }),
      ),
    );
  };
  return { label, choose, reportedDate: isChosen ? reportedDate : undefined };
}
