import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import type { DateObjectWithoutTime } from '@/core/time/calendarDays';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { isTooYoung, type HolderLimits } from './holderLimits';

type Props = {
  isAllowed: boolean;
  limits: HolderLimits;
  /** Of the chosen person. */
  birthday: DateObjectWithoutTime | null;
  /** The card is for the member, whose birthday may be missing in the account. */
  isForMember?: boolean;
};

/** Explains who may hold the card. Turns into a warning if the chosen person may not. */
export function HolderRule({ isAllowed, limits, birthday, isForMember }: Props) {
  const getText = useGetText();
  const color = isAllowed ? colors.identity.gold : colors.identity.badRed;
  const missing = isForMember ? 'CardHolderWithoutBirthday' : 'VeloraCardAddBirthdaySubText';
  const refusal = isTooYoung(limits, birthday)
    ? 'CardHolderTooYoung'
    : 'AssignCardSelfDisabledWarning';
  const warning = getText(birthday ? refusal : missing)
    .replaceAll('{passName}', () => limits.passName)
    .replaceAll('{minAge}', String(limits.minAge))
    .replaceAll('{maxAge}', String(limits.maxAge));
  return (
    <View role={isAllowed ? undefined : 'alert'} style={styles.row}>
      <Img aria-hidden imageConfig={images.info} tintColor={color} width={22} />
      <TextPlain
        size={isAllowed ? 'tiny' : 'small'}
        text={isAllowed ? getText('AssignCardSelfInfoText') : warning}
        color={color}
        style={styles.text}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 16,
    paddingTop: 12,
    borderTopWidth: 1,
    borderColor: colors.context.brdLight,
  },
  text: { flex: 1 },
});
