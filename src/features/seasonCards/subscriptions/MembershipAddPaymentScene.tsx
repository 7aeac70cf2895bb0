import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { hasMembershipServicePermission } from '@/features/member/profile/profilePredicates';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import { getSavedCreditCardsRequest } from '@/features/seasonCards/payment/membershipPaymentActions';
import {
  MEMBERSHIP_PAYMENT_CONTEXT,
  membershipPaymentContextSet,
  membershipPaymentTermsAcceptedSet,
  membershipPaymentVisualIdSet,
} from '@/features/seasonCards/payment/membershipPaymentSlice';
import { AcceptTerms } from '@/features/shop/basket/AcceptTerms';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { Button } from '@/ui/buttons/Button';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { MitVeloraModal } from '@/ui/sheets/MitVeloraModal';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

/** Sets up the payment of a season card that has none. */
export function MembershipAddPaymentScene({ route }: SceneProps<'MEMBERSHIP_ADD_PAYMENT_SCENE'>) {
  const { item } = route.params;
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const hasPermission = hasMembershipServicePermission(useAppSelector(mitVeloraSelector.profile));
  const [wantsNews, setWantsNews] = useState(true);
  const [isAccepted, setIsAccepted] = useState(false);
  useEffect(() => {
    dispatch(membershipPaymentTermsAcceptedSet(true));
  }, [dispatch]);

  const changeNews = (wanted: boolean) => {
    setWantsNews(wanted);
    dispatch(membershipPaymentTermsAcceptedSet(wanted));
  };
  const goOn = () => {
    dispatch(membershipPaymentVisualIdSet(item.visualId));
    dispatch(membershipPaymentContextSet(MEMBERSHIP_PAYMENT_CONTEXT.FIX_CARD));
    dispatch(getSavedCreditCardsRequest(true));
  };
  return (
    <MitVeloraModal fullScreen>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
        <CardAndPrice item={item} />
        {!hasPermission && (
          <AcceptTerms
            accepted={wantsNews}
            onChange={changeNews}
            textId="AddPaymentToMembershipNewsletterTerms"
          />
        )}
        <AcceptTerms
          accepted={isAccepted}
          onChange={setIsAccepted}
          textId="RevurozavaSummaryTermsAndConditions"
        />
        <Button
          titleId="AddPaymentToMembershipContinueButton"
          disabled={!isAccepted}
          onPress={goOn}
        />
      </ScrollView>
    </MitVeloraModal>
  );
}

function CardAndPrice({ item }: { item: CardCarouselItem }) {
  const { pass, visualId, introductionImage } = item;
  const picture = pass.details?.productPromoImage || introductionImage;
  const { price, priceDescription, paymentLabel, nextPaymentPriceWarning } =
    pass.priceDetails ?? {};
  const lines = [priceDescription, priceDescription && paymentLabel, nextPaymentPriceWarning];
  return (
    <View style={styles.head}>
      {picture && (
        <View style={styles.picture}>
          <ImgNetwork url={picture} />
        </View>
      )}
      <PageTitle title={`${pass.firstName ?? ''} ${pass.lastName ?? ''}`.trim()} />
      <TextPlain center text={visualId} color={colors.identity.shopButtonGrey} />
      <TextPlain gold center size="size36" text={price} style={styles.price} />
      <TextPlain
        center
        size="medium"
        text={lines.filter(Boolean).join('\n')}
        color={colors.identity.shopButtonGrey}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 22, paddingHorizontal: 26 },
  head: { alignItems: 'center', marginHorizontal: -26 },
  picture: { alignSelf: 'stretch', height: 170, marginBottom: 20 },
  price: { marginTop: 14 },
});
