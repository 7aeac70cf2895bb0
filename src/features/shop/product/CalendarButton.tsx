import { StyleSheet } from 'react-native';

import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { getProgramWithDate } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

type Props = {
  /** The day of the month on the calendar icon. */
  day: number;
  title: string;
  isChosen: boolean;
  onPress: () => void;
};

/** A button with a calendar icon and the chosen date. */
export const CalendarButton = ({ day, title, isChosen, onPress }: Props) => (
  <ButtonWrapper style={[styles.button, isChosen && styles.chosen]} onPress={onPress}>
    <Img gold imageConfig={getProgramWithDate(day)} />
    <TextView caps noPadding text={title} colorId="shopGrey" font={font} style={styles.title} />
  </ButtonWrapper>
);

const font = condensed(22, 26);

const styles = StyleSheet.create({
  button: {
    ...boxShadowSmall,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 8,
    paddingHorizontal: 20,
    marginVertical: 14,
    marginHorizontal: 33,
    borderWidth: 2,
    borderColor: colors.identity.white,
    borderRadius: 28,
    backgroundColor: colors.identity.white,
  },
  title: { flexShrink: 1 },
  chosen: { borderColor: colors.identity.gold },
});
