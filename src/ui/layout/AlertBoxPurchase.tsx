import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { images, type ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Heading, type HeadingProps } from '@/ui/text/Heading';
import { TextPlain, type TextPlainFontSize } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { BORDER_RADIUS_STD } from '@/ui/theme/metrics';

import { TiledBackground } from './TiledBackground';

type AlertBoxPurchaseProps = {
  title?: string;
  titleId?: TextId;
  titleSize?: HeadingProps['size'];
  body?: string;
  bodySize?: TextPlainFontSize;
  icon?: ImageConfig;
  iconSize?: number;
  /** Below the text: usually a group of buttons. */
  children?: ReactNode;
};

/** A card with a round badge on its upper edge. */
export const AlertBoxPurchase = ({
  title,
  titleId,
  titleSize = 'large',
  body,
  bodySize = 'intermediate',
  icon = images.user,
  iconSize = 40,
  children,
}: AlertBoxPurchaseProps) => (
  <View style={styles.box}>
    <View style={styles.badge}>
      <View style={styles.darkHalf} />
      <Img
        imageConfig={icon}
        tintColor={colors.identity.white}
        style={[styles.icon, { width: iconSize, height: iconSize }]}
      />
    </View>
    <View style={styles.shadow}>
      <View style={styles.card}>
        <TiledBackground />
        <Heading center size={titleSize} title={title} titleId={titleId} style={styles.title} />
        <View style={styles.body}>
          {Boolean(body) && <TextPlain gold size={bodySize} text={body} style={styles.text} />}
          {children}
        </View>
      </View>
    </View>
  </View>
);

const BADGE_SIZE = 80;

const styles = StyleSheet.create({
  /**
   * The card clips its content and would clip its own shadow, so a view around it draws the shadow.
   */
  shadow: {
    borderRadius: BORDER_RADIUS_STD,
    backgroundColor: colors.identity.white,
    shadowOffset: { width: 0, height: 16 },
    shadowColor: 'black',
    shadowOpacity: 0.4,
    shadowRadius: 11,
  },
  box: { paddingTop: BADGE_SIZE / 2 },
  badge: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    zIndex: 100,
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: BADGE_SIZE / 2,
    backgroundColor: colors.identity.gold,
  },
  darkHalf: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: BADGE_SIZE / 2,
    backgroundColor: colors.identity.goldDark,
  },
  icon: { zIndex: 101 },
  card: {
    overflow: 'hidden',
    borderRadius: BORDER_RADIUS_STD,
    backgroundColor: colors.identity.white,
  },
  title: { marginTop: 60, marginBottom: 20, marginHorizontal: 28 },
  body: { marginHorizontal: 28, marginBottom: 31 },
  text: { marginBottom: 20 },
});
