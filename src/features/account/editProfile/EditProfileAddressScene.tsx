import { useAppDispatch } from '@/core/store/hooks';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';

import { EditorForm } from './EditorForm';
import { editProfileAddressRequest } from './editProfileActions';
import { useEditedContact } from './useEditedContact';

/** The address is optional. */
const noRequiredFields = [] as const;

export function EditProfileAddressScene({ route }: SceneProps<'EDIT_PROFILE_ADDRESS_SCENE'>) {
  const dispatch = useAppDispatch();
  const { isEditContact, contactId } = route.params;
  const contact = useEditedContact(route.params);
  return (
    <EditorForm
      titleId="MitVeloraEditProfileAddressInfo"
      startValues={{
        Address: contact.addressLine1 ?? '',
        Address2: contact.addressLine2 ?? '',
        ZipCode: contact.postalCode ?? '',
        City: contact.city ?? '',
        Country: contact.country ?? '',
      }}
      requiredFields={noRequiredFields}
      onSave={(values) => dispatch(editProfileAddressRequest(values, isEditContact, contactId))}
    />
  );
}
