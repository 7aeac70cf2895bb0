import isEqual from 'fast-deep-equal';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import type { TicketItem } from '@/features/passes/carousel/carouselItems';
import type { FaceProps } from '@/features/passes/carousel/faceProps';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { CornerRibbon } from '@/ui/content/CornerRibbon';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed, DomaineDisplay } from '@/ui/theme/fonts';

import { UpgradeTourpassButton } from './UpgradeTourpassButton';
import { useTicketFacts } from './useTicketFacts';

type Props = FaceProps<TicketItem>;

const looksSame = (one: Props, other: Props) =>
  one.itemWidth === other.itemWidth &&
  one.itemHeight === other.itemHeight &&
  isEqual(one.item, other.item);

/** A ticket in a stack. A tap opens its page. */
export const TicketCarouselItem = memo(function TicketCarouselItem({
  item,
  itemWidth,
  itemHeight,
  progress,
  onPress,
}: Props) {
  const { name, validity, count, number, isUsed, used, upgrade } = useTicketFacts(item);
  const size = { width: itemWidth, height: itemHeight };
  // Only the ticket in front shows its button.
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(progress.value, [-0.3, 0, 1], [0, 1, 0], 'clamp'),
  }));
  return (
    <>
      <ButtonWrapper
        aria-label={[name, used, upgrade, validity, count, number].filter(Boolean).join(', ')}
        onPress={onPress}
        style={size}
      >
        <Img
          aria-hidden
          imageConfig={images.ticketCarouselWhiteItem}
          resizeMode="stretch"
          style={[styles.paper, size]}
        />
        <View style={styles.face}>
          <View style={styles.band}>{validity && <Small text={validity} />}</View>
          <View style={styles.middle}>
            <TextView
              center
              noPadding
              adjustsFontSizeToFit
              numberOfLines={2}
              text={name}
              colorId={isUsed ? 'greyVeryLight' : 'shopButtonGrey'}
              font={title}
              style={isUsed && styles.struck}
            />
          </View>
          <View style={styles.band}>
            {count && <Small text={count} />}
            <Small text={number} />
          </View>
        </View>
        {upgrade && <CornerRibbon text={upgrade} />}
      </ButtonWrapper>
      {item.showEntitlementUpgrade && (
        <Animated.View style={fade}>
          <UpgradeTourpassButton item={item} />
        </Animated.View>
      )}
    </>
  );
}, looksSame);

const Small = ({ text }: { text: string }) => (
  <TextView center noPadding numberOfLines={1} text={text} colorId="goldDark" font={small} />
);

const small = condensed(16, 19);
const title = { fontFamily: DomaineDisplay.Black, fontSize: 22, lineHeight: 26 };

const styles = StyleSheet.create({
  paper: { position: 'absolute' },
  /** Inside the golden frame of the ticket picture. */
  face: { flex: 1, marginVertical: 14, marginHorizontal: 26 },
  band: {
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
  },
  middle: {
    flex: 1,
    justifyContent: 'center',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.identity.goldLight,
  },
  struck: { textDecorationLine: 'line-through' },
});
