import { persistentStorage } from '@/core/storage/persistentStorage';
import { useStored } from '@/core/storage/useStored';
import { useAppDispatch } from '@/core/store/hooks';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';

import { EditorForm } from './EditorForm';
import { editProfileNameRequest } from './editProfileActions';
import { useEditedContact } from './useEditedContact';

type Props = SceneProps<'EDIT_PROFILE_NAME_SCENE'>;

/** Apple tells the name of a new member only to the app, so the account may have none. */
function useNames(params: Props['route']['params']) {
  const { firstName = '', lastName = '' } = useEditedContact(params);
  const toldFirst = useStored(persistentStorage.purchaseFirstName) ?? '';
  const toldLast = useStored(persistentStorage.purchaseLastName) ?? '';
  const isNameless = !params.isEditContact && !firstName && !lastName;
  return isNameless
    ? { FirstName: toldFirst, LastName: toldLast }
    : { FirstName: firstName, LastName: lastName };
}

export function EditProfileNameScene({ route }: Props) {
  const dispatch = useAppDispatch();
  const { isEditContact, contactId } = route.params;
  return (
    <EditorForm
      titleId="MitVeloraEditProfileNameInfo"
      startValues={useNames(route.params)}
      onSave={(values) => dispatch(editProfileNameRequest(values, isEditContact, contactId))}
    />
  );
}
