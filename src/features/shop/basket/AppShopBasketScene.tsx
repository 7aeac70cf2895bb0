import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackLogShopEvent } from '@/engagement/tracking/shopEvents';
import { resetMembershipBasket } from '@/features/membership/basket/membershipBasketSlice';
import { isTotalCertainFor } from '@/features/shop/purchase/purchaseBasket';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import { ButtonBasket } from '@/ui/buttons/ButtonBasket';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';
import { useStatusBar } from '@/ui/theme/useStatusBar';

import { AcceptTerms } from './AcceptTerms';
import { BasketContent } from './BasketContent';
import { basketLines } from './basketLines';
import { resetBasket } from './basketSlice';
import { EditToggle } from './EditToggle';
import { useAcceptBasket } from './useAcceptBasket';

const { REGULAR } = PURCHASE_FLOW_CONTEXT;

/** The ticket basket, with its total and the terms. */
export function AppShopBasketScene() {
  const { top, bottom } = useSafeAreaInsets();
  const lines = useAppSelector(basketLines);
  const isCertain = useAppSelector(isTotalCertainFor(REGULAR));
  const [editing, setEditing] = useState(false);
  const [accepted, setAccepted] = useState(false);
  const accept = useAcceptBasket();
  const isEmpty = lines.length === 0;
  useEmptyBasket(isEmpty);
  useStatusBar();

  const toggle = () => {
    if (!editing) trackLogShopEvent('edit_cart');
    setEditing(!editing);
  };
  return (
    <Layout>
      <SceneBackground />
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: top + 60 }]}>
        <Heading
          center
          caps={false}
          size="large"
          titleId="AppShopBasketTitle"
          color={colors.identity.shopGrey}
        />
        <Img gold imageConfig={images.decorFleurDown} style={styles.ornament} />
        {isEmpty ? (
          <TextPlain
            caps
            center
            size="medium"
            textId="AppShopBasketEmpty"
            color={colors.identity.shopGrey}
            textStyle={Georgia.italic}
            style={styles.empty}
          />
        ) : (
          <>
            <EditToggle editing={editing} onPress={toggle} />
            <BasketContent lines={lines} editing={editing} />
            <AcceptTerms accepted={accepted} onChange={setAccepted} />
          </>
        )}
      </ScrollView>
      {!isEmpty && (
        <View style={[styles.foot, { paddingBottom: bottom + 16 }]}>
          <ButtonBasket
            caps
            theme={accepted ? 'green' : 'shopSelect'}
            size="buttonLarger"
            titleId="AppShopAccept"
            disabled={!accepted || !isCertain}
            style={!accepted && styles.locked}
            onPress={accept}
          />
        </View>
      )}
    </Layout>
  );
}

/** When the ticket basket is empty, opening this screen also removes the season cards. */
function useEmptyBasket(isEmpty: boolean) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isEmpty) return;
    dispatch(resetBasket());
    dispatch(resetMembershipBasket());
  }, [dispatch, isEmpty]);
}

const FOOTER_HEIGHT = 110;

const styles = StyleSheet.create({
  content: { paddingHorizontal: 26, paddingBottom: FOOTER_HEIGHT + 40 },
  ornament: { alignSelf: 'center', marginTop: 6, marginBottom: 10 },
  empty: { marginTop: 40 },
  foot: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    paddingTop: 16,
    paddingHorizontal: 26,
    backgroundColor: colors.toRgba(colors.identity.ivoryLight, 0.92),
  },
  locked: { backgroundColor: colors.identity.greyUltraLight },
});
