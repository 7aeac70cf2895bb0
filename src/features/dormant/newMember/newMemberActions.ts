/** Whether the park may send messages to the new member. */
export const chooseEmailPermissionRequest = (didAccept: boolean) => ({
  type: 'CHOOSE_EMAIL_PERMISSION_REQUEST' as const,
  didAccept,
});

/** Selects which contact is the new member; "-1" means none of them. */
export const choosePrimaryContactRequest = (contactId: string) => ({
  type: 'CHOOSE_PRIMARY_CONTACT_REQUEST' as const,
  contactId,
});

/**
 * Selects which card belongs to the new member. The action type contains a spelling mistake that
 * must stay.
 */
export const choosePrimaryPassRequest = (visualId: string) => ({
  type: 'CHOOSE_PRIMART_PASS_REQUEST' as const,
  visualId,
});
