import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackLogShopEvent } from '@/engagement/tracking/shopEvents';
import { resetMembershipBasket } from '@/features/seasonCards/basket/membershipBasketSlice';
import { isTotalCertainFor } from '@/features/shop/purchase/purchaseBasket';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { ButtonBasket } from '@/ui/buttons/ButtonBasket';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { colors } from '@/ui/theme/colors';

import { AcceptTerms } from './AcceptTerms';
import { BasketContent } from './BasketContent';
import { basketLines } from './basketLines';
import { resetBasket } from './basketSlice';
import { EditToggle } from './EditToggle';
import { EmptyBasket } from './EmptyBasket';
import { UncertainTotal } from './UncertainTotal';
import { useAcceptBasket } from './useAcceptBasket';

const { REGULAR } = PURCHASE_FLOW_CONTEXT;

/** The ticket basket, with its total and the terms. */
export function AppShopBasketScene() {
  const lines = useAppSelector(basketLines);
  const isCertain = useAppSelector(isTotalCertainFor(REGULAR));
  const [editing, setEditing] = useState(false);
  const [accepted, setAccepted] = useState(false);
  const accept = useAcceptBasket();
  const isEmpty = lines.length === 0;
  useEmptyBasket(isEmpty && isCertain);

  const toggle = () => {
    if (!editing) trackLogShopEvent('edit_cart');
    setEditing(!editing);
  };
  return (
    <Page
      header="floating"
      style={styles.content}
      foot={
        !isEmpty && (
          <ButtonBasket
            theme={accepted ? 'green' : 'shopSelect'}
            size="buttonLarger"
            titleId="AppShopAccept"
            disabled={!accepted || !isCertain}
            style={!accepted && styles.locked}
            onPress={accept}
          />
        )
      }
    >
      <PageTitle titleId="AppShopBasketTitle" />
      <Img gold imageConfig={images.decorFleurDown} style={styles.ornament} />
      {isEmpty ? (
        <UncertainTotal context={REGULAR}>{isCertain && <EmptyBasket />}</UncertainTotal>
      ) : (
        <>
          <EditToggle editing={editing} onPress={toggle} />
          <BasketContent lines={lines} editing={editing} />
          <AcceptTerms accepted={accepted} onChange={setAccepted} />
        </>
      )}
    </Page>
  );
}

/**
 * When the ticket basket is empty, opening this screen also removes the season cards. `isEmpty` must
 * be false while a change is on its way: its answer needs the basket.
 */
function useEmptyBasket(isEmpty: boolean) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isEmpty) return;
    dispatch(resetBasket());
    dispatch(resetMembershipBasket());
  }, [dispatch, isEmpty]);
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 26 },
  ornament: { alignSelf: 'center', marginTop: 6, marginBottom: 10 },
  locked: { backgroundColor: colors.identity.greyUltraLight },
});
