import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { BarCode } from '@/features/passes/barcode/BarCode';
import { useCode } from '@/features/passes/barcode/useCode';
import { getCardTextColor, hasLoyaltyLogo } from '@/features/passes/cards/useCardFacts';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import { covering } from '@/ui/images/covering';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';

import { getCardHead } from './cardHead';

type Props = {
  card: CardCarouselItem;
  /** This page is the one on the screen, not a neighbour. */
  isInFront: boolean;
};

/** Top of a card's page: the barcode and the name, as needed at the gate. */
export function PassHead({ card, isInFront }: Props) {
  const { pass, imageUrl, visualId, pageTitle, isExpired } = card;
  const getText = useGetText();
  useCode(isInFront, Boolean(imageUrl));
  // Staff see only this part of the page on small phones.
  const kind = isExpired ? `${pageTitle} · ${getText('VeloraCardsExpiredLabel')}` : pageTitle;
  const textColor = getCardTextColor(pass);
  return (
    <View style={styles.head}>
      <Img
        aria-hidden
        imageConfig={getCardHead(pass)}
        resizeMode="cover"
        style={styles.background}
      />
      <BarCode imageUrl={imageUrl} visualId={visualId} />
      <View style={styles.logo}>
        {hasLoyaltyLogo(card) && <Img imageConfig={images.zulLogo} tintColor={textColor} />}
      </View>
      <Heading
        center
        adjustsFontSizeToFit
        size="xl"
        caps={false}
        numberOfLines={1}
        title={pass.firstName}
        color={textColor}
        style={styles.name}
      />
      <TextPlain caps center text={kind} color={textColor} />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', paddingTop: 34, paddingBottom: 24 },
  background: covering,
  /** Fixed height, so that the name does not move if there is no logo. */
  logo: { height: 61, marginTop: 18, marginBottom: 8 },
  name: { maxWidth: '90%' },
});
