import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { images, type ImageConfig } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { DigitalPackageStatus, type DigitalPackageDetail } from './assembleDigitalPackage';

const icons: Partial<Record<string, ImageConfig>> = {
  ticket: images.digitalPackageTicket,
  varira: images.digitalPackageTourPass,
  food: images.digitalPackageFood,
  aquarium: images.digitalPackageFish,
  ridephoto: images.digitalPackageRidePhoto,
  wheel: images.digitalPackageWheel,
  fleur: images.digitalPackageFleur,
};

type Props = Pick<DigitalPackageDetail, 'name' | 'usageIcon' | 'status'> & {
  /** The package is being refreshed from the server. */
  updating: boolean;
  lastItem: boolean;
};

/** One part of a package, crossed out once used. */
export const PackageDetails = memo(function PackageDetails({
  name,
  usageIcon,
  status,
  updating,
  lastItem,
}: Props) {
  const getText = useGetText();
  const isUsed = status === DigitalPackageStatus.FullyOrPartiallyUsed;
  const isWaiting = !isUsed && (updating || status === DigitalPackageStatus.NotReady);
  const icon = isWaiting
    ? images.digitalPackageSpinner
    : (icons[usageIcon ?? ''] ?? images.digitalPackageDiamonds);
  return (
    <View style={[styles.row, lastItem && styles.last]}>
      <Img
        aria-hidden
        imageConfig={icon}
        resizeMode="contain"
        style={[styles.icon, isUsed && styles.used]}
      />
      <TextPlain
        size="large"
        text={name}
        aria-label={isUsed ? `${name}, ${getText('SingleRideUsed')}` : undefined}
        color={colors.identity.shopButtonGrey}
        style={styles.name}
        textStyle={isUsed && [styles.used, styles.struck]}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 8,
    borderTopWidth: 1,
    borderColor: colors.identity.goldLight,
  },
  last: { borderBottomWidth: 1 },
  icon: { width: 36, height: 36 },
  name: { flex: 1 },
  used: { opacity: 0.5 },
  struck: { textDecorationLine: 'line-through' },
});
