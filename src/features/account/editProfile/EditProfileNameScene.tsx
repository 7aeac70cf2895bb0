import { useAppDispatch } from '@/core/store/hooks';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';

import { EditorForm } from './EditorForm';
import { editProfileNameRequest } from './editProfileActions';
import { useEditedContact } from './useEditedContact';

export function EditProfileNameScene({ route }: SceneProps<'EDIT_PROFILE_NAME_SCENE'>) {
  const dispatch = useAppDispatch();
  const { isEditContact, contactId } = route.params;
  const { firstName = '', lastName = '' } = useEditedContact(route.params);
  return (
    <EditorForm
      titleId="MitVeloraEditProfileNameInfo"
      startValues={{ FirstName: firstName, LastName: lastName }}
      onSave={(values) => dispatch(editProfileNameRequest(values, isEditContact, contactId))}
    />
  );
}
