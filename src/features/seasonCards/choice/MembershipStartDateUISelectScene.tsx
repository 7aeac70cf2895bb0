import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { getDeviceHeight } from '@/core/config/buildConfig';
import type { TextId } from '@/core/language/textIds';
import { useAppDispatch } from '@/core/store/hooks';
import { trackLogSelectedDateClick } from '@/engagement/tracking/shopEvents';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { scenes } from '@/navigation/scenes/scenes';
import { Group } from '@/ui/layout/Group';
import { ListRowCheckbox } from '@/ui/lists/ListRowCheckbox';
import { UISelectSlider } from '@/ui/sheets/UISelectSlider';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { seasonCardStart } from './seasonCardStart';

/** The animation that closes the sheet takes this long. */
const SHEET_CLOSE_MS = 200;

/** The sheet in which the user chooses when the season cards start. */
export function MembershipStartDateUISelectScene({
  route,
}: SceneProps<'SELECT_MEMBERSHIP_START_DATE'>) {
  const { options, title, titleId, showChecked, basket, differentVeloraCardsInBasket } =
    route.params;
  const { onChange, handleChangedStartDate } = route.params;
  const dispatch = useAppDispatch();
  const [selected, setSelectedValue] = useState(route.params.value);

  const pick = (value: number) => {
    const { date, daysAhead } = seasonCardStart(value);
    trackLogSelectedDateClick({ days_to_visit: daysAhead, date_selected: date });
    const oldStartDateValue = basket?.subscriptionValidFromValue;
    if (differentVeloraCardsInBasket <= 0 || value === oldStartDateValue) {
      setSelectedValue(value);
      onChange(value);
      handleChangedStartDate(true);
      navigationService.goBack();
      return;
    }
    navigationService.goBack();
    const question = scenes.getConfirmMembershipStartDate({
      options,
      oldStartDateValue,
      newStartDateValue: value,
      setSelectedValue,
      onChange,
      handleChangedStartDate,
    });
    setTimeout(() => dispatch(appLinkRequest(question)), SHEET_CLOSE_MS);
  };
  return (
    <UISelectSlider contentContainerStyle={styles.panel}>
      <PageTitle adjustsFontSizeToFit numberOfLines={2} title={title} titleId={titleId as TextId} />
      <TextPlain
        center
        size="medium"
        textId="BuyRevurozavaStartDateSelectorText"
        color={colors.identity.shopGrey}
        style={styles.question}
      />
      <ScrollView style={styles.list}>
        <Group role="radiogroup">
          {options.map((option) => (
            <ListRowCheckbox
              key={option.value}
              behavior="radio"
              title={option.title}
              value={option.value}
              checked={showChecked && option.value === selected}
              onChange={pick}
            />
          ))}
        </Group>
      </ScrollView>
    </UISelectSlider>
  );
}

const styles = StyleSheet.create({
  panel: { paddingHorizontal: 33, paddingTop: 32, paddingBottom: 24 },
  question: { marginBottom: 12 },
  list: { flexGrow: 0, maxHeight: getDeviceHeight() * 0.5 },
});
