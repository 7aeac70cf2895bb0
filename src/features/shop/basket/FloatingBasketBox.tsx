import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetText } from '@/core/language/useGetText';
import { displayPrice } from '@/features/park/products/displayPrice';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { LiveText } from '@/ui/text/LiveText';
import { TextView } from '@/ui/text/TextView';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { BasketSign } from './BasketSign';

type Props = { collapsed: boolean; count: number; price: number; onPress: () => void };

const PILL = { width: 116, height: 42, right: 13 };
const BAR = { width: Math.min(314, DISPLAY_WIDTH - 16), height: 66, button: 151 };
/** Above the tab bar, with room for its lantern. */
const BAR_BOTTOM = 38;

/** Animates between 0 (the small pill at the top) and 1 (the wide bar near the bottom). */
function useExpansion(collapsed: boolean) {
  const [expansion] = useState(() => new Animated.Value(collapsed ? 0 : 1));
  useEffect(() => {
    Animated.timing(expansion, {
      toValue: collapsed ? 0 : 1,
      duration: 300,
      easing: Easing.linear,
      useNativeDriver: false,
    }).start();
  }, [expansion, collapsed]);
  return <Value extends number | string>(pill: Value, bar: Value) =>
    expansion.interpolate({ inputRange: [0, 1], outputRange: [pill, bar] as number[] | string[] });
}

/** A small pill at the top. After the user has added a product, a bar with a button. */
export function FloatingBasketBox({ collapsed, count, price, onPress }: Props) {
  const getText = useGetText();
  const { top } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const between = useExpansion(collapsed);
  const amount = displayPrice(getText, price);
  const opacity = between(0, 1).interpolate({
    inputRange: [0, 0.75, 1],
    outputRange: [0, 0.5, 1],
  });
  return (
    <Animated.View
      style={[
        styles.box,
        {
          top: between('0%', '100%'),
          marginTop: between(top + 11, -BAR_BOTTOM - BAR.height),
          right: between(PILL.right, (width - BAR.width) / 2),
          width: between(PILL.width, BAR.width),
          height: between(PILL.height, BAR.height),
          borderRadius: between(PILL.height / 2, BAR.height / 2),
        },
      ]}
    >
      <ButtonWrapper
        disabled={!collapsed}
        role={collapsed ? 'button' : undefined}
        aria-label={collapsed ? `${getText('ShopGoToBasket')}: ${count}, ${amount}` : undefined}
        style={styles.sum}
        onPress={onPress}
      >
        <LiveText
          caps
          noPadding
          adjustsFontSizeToFit
          numberOfLines={1}
          text={amount}
          colorId="shopGrey"
          font={priceFont}
          style={styles.price}
        />
        <BasketSign count={count} />
      </ButtonWrapper>
      <Animated.View
        aria-hidden={collapsed}
        style={[styles.go, { width: between(0, BAR.button), opacity }]}
      >
        <ButtonWrapper disabled={collapsed} style={styles.goButton} onPress={onPress}>
          <TextView
            caps
            center
            noPadding
            numberOfLines={1}
            textId="ShopGoToBasket"
            colorId="white"
            font={goFont}
          />
        </ButtonWrapper>
      </Animated.View>
    </Animated.View>
  );
}

const priceFont = condensed(20, 24);
const goFont = condensed(24, 28);

const styles = StyleSheet.create({
  box: {
    ...boxShadow,
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 7,
    backgroundColor: colors.identity.white,
    elevation: 6,
  },
  sum: {
    flex: 1,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  price: { flexShrink: 1 },
  go: { overflow: 'hidden', height: 52, borderRadius: 26 },
  goButton: {
    width: BAR.button,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.identity.rideDiamondGreen,
  },
});
