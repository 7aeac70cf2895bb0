import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWrapper } from '../../ui/buttons/ButtonWrapper';
import { images } from '../../ui/images/images';
import { Img } from '../../ui/images/Img';
import { TextView } from '../../ui/text/TextView';
import { DomaineDisplay, Georgia } from '../../ui/theme/fonts';

import type { HubCategory } from './hubCategories';

type Props = { item: HubCategory; isActive: boolean; onPress: () => void };

/** One category of the hub as a button with a moving picture. */
export const CategoryOptionItem = memo(function CategoryOptionItem({
  item,
  isActive,
  onPress,
}: Props) {
  return (
    <ButtonWrapper role="tab" aria-selected={isActive} onPress={onPress} style={styles.button}>
      <View style={styles.picture} />
      <TextView
        center
        noPadding
        adjustsFontSizeToFit
        numberOfLines={1}
        textId={item.labelId}
        color={item.color}
        font={isActive ? active : plain}
      />
      {isActive && <Img imageConfig={images.decorFleurDown} tintColor={item.color} />}
    </ButtonWrapper>
  );
});

const plain = { ...Georgia.normal, fontSize: 14, lineHeight: 20 };
const active = { fontFamily: DomaineDisplay.Black, fontSize: 16, lineHeight: 20 };

const styles = StyleSheet.create({
  button: { width: 112, alignItems: 'center' },
  picture: { width: 96, height: 96 },
});
