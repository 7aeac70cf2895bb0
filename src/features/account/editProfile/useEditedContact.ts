import { useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import type { Contact } from '@/features/member/profile/assembleProfile';

/** The contact being edited: the member or another contact of the account. */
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
