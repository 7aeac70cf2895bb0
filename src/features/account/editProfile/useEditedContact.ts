import { useAppSelector } from '../../core/app/hooks';
import { mitVeloraSelector } from '../mitVeloraSlice';
import type { Contact } from '../profile/assembleProfile';

/** Whom an editor is about: the member, or another contact of the account. */
export const useEditedContact = ({
  isEditContact,
  contactId,
}: {
  isEditContact: boolean;
  contactId?: string;
}): Partial<Contact> =>
  useAppSelector((state) =>
    isEditContact
      ? mitVeloraSelector.contacts(state)?.find(({ id }) => id === contactId)
      : mitVeloraSelector.primaryContact(state),
  ) ?? {};
