import { StyleSheet } from 'react-native';

import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

import { useSheet } from './sheetContext';

/** Moves the sheet down when it covers the map. */
export function ShowMapButton() {
  const { minimize } = useSheet();
  return (
    <ButtonWrapper onPress={minimize} style={styles.button}>
      <Img imageConfig={images.mapDown} />
      <TextView noPadding textId="BottomSheetShowMap" colorId="shopGrey" font={font} />
    </ButtonWrapper>
  );
}

const font = condensed(20, 24);

const styles = StyleSheet.create({
  button: {
    ...boxShadow,
    position: 'absolute',
    bottom: 40,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 48,
    paddingHorizontal: 22,
    borderRadius: 24,
    backgroundColor: colors.identity.white,
    elevation: 6,
  },
});
