import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { ShopAlert } from '@/features/shop/alerts/ShopAlert';
import { navigationService } from '@/navigation/navigationService';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';

/** All cards in a basket start on the same day. Asks which day when the user picks another one. */
export function ConfirmMembershipStartDateScene({
  route,
}: SceneProps<'CONFIRM_MEMBERSHIP_START_DATE'>) {
  const { options, oldStartDateValue, newStartDateValue } = route.params;
  const { setSelectedValue, handleChangedStartDate, onChange } = route.params;
  const getText = useGetText();

  const choice = (textId: TextId, value: number | undefined) => ({
    titleId: textId,
    title: `${getText(textId)} ${options.find((one) => one.value === value)?.title ?? ''}`,
    onPress: () => {
      if (value !== undefined) {
        setSelectedValue(value);
        handleChangedStartDate(true);
        onChange(value);
      }
      navigationService.goBack();
    },
  });
  return (
    <ShopAlert
      titleId="ConfirmMembershipStartDateTitle"
      textHtmlId="ConfirmMembershipStartDateDescription"
      buttons={[
        choice('ConfirmMembershipStartDateOneChoice', oldStartDateValue),
        { ...choice('ConfirmMembershipStartDateTwoChoice', newStartDateValue), theme: 'dark' },
      ]}
    />
  );
}
