import { StyleSheet } from 'react-native';

import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { useTrackedPress, type TrackValues } from '@/ui/buttons/useTrackedPress';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';

type Props = {
  icon: keyof typeof images;
  /** Read out by screen readers. */
  name: string;
  width?: number;
  height?: number;
  /** Sent to the tracking services before `onPress` runs. */
  trackValues?: TrackValues;
  marginLeft?: number;
  marginRight?: number;
  onPress: () => void;
};

/** Round button with a golden icon. */
export function CircleButton({
  icon,
  name,
  width = 60,
  height = 60,
  trackValues,
  marginLeft,
  marginRight,
  onPress,
}: Props) {
  const press = useTrackedPress(onPress, trackValues);
  const size = { width, height, borderRadius: width / 2, marginLeft, marginRight };
  return (
    <ButtonWrapper aria-label={name} onPress={press} style={[styles.ring, size]}>
      <Img gold imageConfig={images[icon]} />
    </ButtonWrapper>
  );
}

const styles = StyleSheet.create({
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.identity.gold,
  },
});
