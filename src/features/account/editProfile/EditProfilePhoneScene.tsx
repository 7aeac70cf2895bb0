import { useAppDispatch } from '@/core/store/hooks';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';

import { EditorForm } from './EditorForm';
import { editProfilePhoneRequest } from './editProfileActions';
import { useEditedContact } from './useEditedContact';

export function EditProfilePhoneScene({ route }: SceneProps<'EDIT_PROFILE_PHONE_SCENE'>) {
  const dispatch = useAppDispatch();
  const { isEditContact, contactId } = route.params;
  const { phone = '' } = useEditedContact(route.params);
  return (
    <EditorForm
      titleId="MitVeloraEditProfilePhoneInfo"
      startValues={{ Phone: phone }}
      // Digits and "+" for the country code.
      keyboardType="phone-pad"
      textContentType="telephoneNumber"
      onSave={(values) => dispatch(editProfilePhoneRequest(values, isEditContact, contactId))}
    />
  );
}
