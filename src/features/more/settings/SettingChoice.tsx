import { useGetText } from '@/core/language/useGetText';
import { useStored } from '@/core/storage/useStored';
import { useAppDispatch } from '@/core/store/hooks';
import { UISelect } from '@/ui/forms/UISelect';
import type { ImageKey } from '@/ui/images/images';
import { ListRowClear } from '@/ui/lists/ListRowClear';

import type { Choice } from './settingsItems';

type Props = {
  setting: Choice;
  icon?: ImageKey;
  /** Shows the current value instead of the setting's name. */
  showsValue?: boolean;
};

/** A row that opens a list of the setting's values. */
export function SettingChoice({ setting, icon, showsValue }: Props) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const value = setting.toValue(useStored(setting.entry));
  const chosen = setting.options.find((option) => option.value === value);
  return (
    <UISelect
      navigateOnChange
      headerTitleId={setting.headerTitleId}
      options={setting.options.map(({ titleId, value }) => ({
        Title: getText(titleId),
        Value: value,
      }))}
      value={value}
      onChange={(next) => setting.set(next, dispatch)}
      selectRender={({ onNavigate }) => (
        <ListRowClear
          icon={icon}
          titleId={showsValue ? chosen?.titleId : setting.titleId}
          onPress={onNavigate}
        />
      )}
    />
  );
}
