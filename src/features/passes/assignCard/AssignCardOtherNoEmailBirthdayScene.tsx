import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getDayYearsAgo, type DateObjectWithoutTime } from '@/core/time/calendarDays';
import { navigationService } from '@/navigation/navigationService';
import { Button } from '@/ui/buttons/Button';
import { UIDatePickerNative } from '@/ui/forms/UIDatePickerNative';
import { useSubmit } from '@/ui/forms/useSubmit';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { MitVeloraModal } from '@/ui/sheets/MitVeloraModal';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { setCardBirthDayOnlyRequest } from './assignCardActions';
import { assignCardSelectors, setAssignCardNoEmailBirthday } from './assignCardSlice';

const DEFAULT_AGE_YEARS = 18;

/** Date picker for the card holder's birthday. */
export function AssignCardOtherNoEmailBirthdayScene() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const { bottom } = useSafeAreaInsets();
  const known = useAppSelector(assignCardSelectors.cardNoBirthday);
  const { recommendedAction } = useAppSelector(assignCardSelectors.passConfig);
  const [day, setDay] = useState<DateObjectWithoutTime | null>(
    () => known ?? getDayYearsAgo(DEFAULT_AGE_YEARS),
  );
  const save = useSubmit(() => {
    dispatch(setAssignCardNoEmailBirthday(day));
    if (recommendedAction === 'SET_BIRTHDAY') dispatch(setCardBirthDayOnlyRequest());
    navigationService.goBack();
  });
  return (
    <MitVeloraModal fullScreen>
      <OverflowScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
        <View style={styles.head}>
          <PageTitle
            adjustsFontSizeToFit
            size="xl"
            numberOfLines={2}
            titleId="VeloraCardBirthday"
          />
          <TextPlain
            center
            size="medium"
            textId="VeloraCardAddBirthdaySubText"
            color={colors.identity.shopGrey}
          />
        </View>
        <UIDatePickerNative
          label={getText('MitVeloraSettingsLabelBirthday')}
          value={day}
          onChange={setDay}
        />
        <Button titleId="EditSaveButton" onPress={save} />
      </OverflowScrollView>
    </MitVeloraModal>
  );
}

const styles = StyleSheet.create({
  content: { justifyContent: 'space-between', gap: 24, paddingTop: 40, paddingHorizontal: 30 },
  head: { gap: 10 },
});
