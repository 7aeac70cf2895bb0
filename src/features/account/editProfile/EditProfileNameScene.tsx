import { persistentStorage } from '@/core/storage/persistentStorage';
import { useStored } from '@/core/storage/useStored';
import { useAppDispatch } from '@/core/store/hooks';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';

import { EditorForm } from './EditorForm';
import { editProfileNameRequest } from './editProfileActions';
import { useEditedContact } from './useEditedContact';

export function EditProfileNameScene({ route }: SceneProps<'EDIT_PROFILE_NAME_SCENE'>) {
  const dispatch = useAppDispatch();
  const { isEditContact, contactId } = route.params;
  const contact = useEditedContact(route.params);
  const givenFirst = useStored(persistentStorage.purchaseFirstName) ?? '';
  const givenLast = useStored(persistentStorage.purchaseLastName) ?? '';
  // Apple tells the name of a new member only to the app, and the account has none.
  const isNameless = !isEditContact && !contact.firstName && !contact.lastName;
  const { firstName = '', lastName = '' } = isNameless
    ? { firstName: givenFirst, lastName: givenLast }
    : contact;
  return (
    <EditorForm
      titleId="MitVeloraEditProfileNameInfo"
      startValues={{ FirstName: firstName, LastName: lastName }}
      onSave={(values) => dispatch(editProfileNameRequest(values, isEditContact, contactId))}
    />
  );
}
