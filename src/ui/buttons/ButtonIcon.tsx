/* eslint-disable @typescript-eslint/no-require-imports -- Metro packages a picture where it is required. */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';

const { gold, ivory, shopButtonGrey } = colors.identity;

/** Pictures that are shown in a box before the title. */
export const buttonPictures: Partial<
  Record<string, { source: ImageSourcePropType; style?: object }>
> = {
  // Only browsers show it. On iPhones, Apple's own button covers it.
  apple: { source: require('@/img/login/Shape.png') },
  email: { source: require('@/img/login/mail.png') },
  facebook: { source: require('@/img/login/FacebookWhite.png') },
  calendar: {
    source: require('@/img/icons/calendar.png'),
    style: { tintColor: shopButtonGrey },
  },
  qr: {
    source: require('@/img/icons/qr-tourPhotos.png'),
    style: { width: 22, height: 22, top: 3 },
  },
};

export type ButtonType =
  | ''
  | 'apple'
  | 'email'
  | 'facebook'
  | 'calendar'
  | 'qr'
  | 'cta'
  | 'cta-minus'
  | 'cta-right';

/** The picture before a button's title. A type without a picture keeps the space empty. */
export function ButtonIcon({ type }: { type: ButtonType }) {
  const picture = buttonPictures[type];
  if (!type) return null;
  if (type === 'cta') {
    return (
      <View style={[styles.circle, styles.filled]}>
        <Img imageConfig={images.arrowRight} tintColor={ivory} width={12} style={styles.nudged} />
      </View>
    );
  }
  if (type === 'cta-minus') {
    return (
      <View style={styles.circle}>
        <Img imageConfig={images.circleMinusSolid} gold width={18} style={styles.nudged} />
      </View>
    );
  }
  return (
    <View style={styles.box}>
      {picture && (
        <Image
          source={picture.source}
          resizeMode="contain"
          style={[styles.picture, picture.style]}
        />
      )}
    </View>
  );
}

/** The arrow after the title of a "cta-right" button. */
export const ButtonChevron = () => (
  <View style={styles.circle}>
    <Img imageConfig={images.chevronRight} gold width={12} style={styles.nudged} />
  </View>
);

const styles = StyleSheet.create({
  circle: {
    width: 18,
    height: 18,
    borderRadius: 9,
    marginHorizontal: 7,
    alignItems: 'center',
    justifyContent: 'center',
  },
  filled: { backgroundColor: gold },
  nudged: { marginLeft: 3 },
  box: { width: 24, height: 18, marginRight: 10, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 24, height: 18 },
});
