import { StyleSheet } from 'react-native';

import { useGetText } from '../../core/language/useGetText';
import { ButtonWrapper } from '../../ui/buttons/ButtonWrapper';
import { getProgramWithDate } from '../../ui/images/images';
import { Img } from '../../ui/images/Img';
import { TextView } from '../../ui/text/TextView';
import { boxShadowSmall } from '../../ui/theme/boxShadow';
import { colors } from '../../ui/theme/colors';
import { HeroicCondensed } from '../../ui/theme/fonts';
import { formatTicketDate } from '../calendar/formatTicketDate';
import { parkDay } from '../calendar/parkDay';

type Props = { selectedDate?: number; onPress: () => void };

/** The chosen day on a leaf of a calendar, or today's leaf and the wish to choose one. */
export function DateTypeSelector({ selectedDate, onPress }: Props) {
  const getText = useGetText();
  const day = Number(parkDay(selectedDate ?? Date.now()).slice(-2));
  return (
    <ButtonWrapper
      style={[styles.button, selectedDate !== undefined && styles.chosen]}
      onPress={onPress}
    >
      <Img gold imageConfig={getProgramWithDate(day)} />
      <TextView
        caps
        noPadding
        text={selectedDate ? formatTicketDate(selectedDate) : getText('AppTicketChooseDate')}
        colorId="shopGrey"
        font={font}
      />
    </ButtonWrapper>
  );
}

const font = { fontFamily: HeroicCondensed.Bold, fontSize: 22, lineHeight: 26 };

const styles = StyleSheet.create({
  button: {
    ...boxShadowSmall,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    height: 56,
    marginVertical: 14,
    marginHorizontal: 33,
    borderWidth: 2,
    borderColor: colors.identity.white,
    borderRadius: 28,
    backgroundColor: colors.identity.white,
  },
  chosen: { borderColor: colors.identity.gold },
});
