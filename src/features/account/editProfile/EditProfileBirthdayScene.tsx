import { useState } from 'react';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import type { DateObjectWithoutTime } from '@/core/time/calendarDays';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { getDefaultBirthday, UIDatePickerNative } from '@/ui/forms/UIDatePickerNative';

import { EditorFrame } from './EditorFrame';
import { editProfileBirthdayRequest } from './editProfileActions';
import { useEditedContact } from './useEditedContact';

export function EditProfileBirthdayScene({ route }: SceneProps<'EDIT_PROFILE_BIRTHDAY_SCENE'>) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const { isEditContact, contactId } = route.params;
  const { birthday } = useEditedContact(route.params);
  const [chosen, setChosen] = useState<DateObjectWithoutTime>();
  const Birthday = chosen ?? birthday ?? getDefaultBirthday();
  return (
    <EditorFrame
      titleId="MitVeloraEditProfileBirthdayInfo"
      onSave={() => dispatch(editProfileBirthdayRequest({ Birthday }, isEditContact, contactId))}
    >
      <UIDatePickerNative
        label={getText('MitVeloraSettingsLabelBirthday')}
        value={Birthday}
        onChange={setChosen}
      />
    </EditorFrame>
  );
}
