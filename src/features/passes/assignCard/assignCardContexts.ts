/** Who gets the card: the member, or another person with or without email. */
export const ASSIGN_CARD_CONTEXTS = {
  ASSIGN_CARD_SELF: 'ASSIGN_CARD_SELF',
  ASSIGN_CARD_OTHER_NO_EMAIL: 'ASSIGN_CARD_OTHER_NO_EMAIL',
  ASSIGN_CARD_OTHER_EMAIL: 'ASSIGN_CARD_OTHER_EMAIL',
} as const;

export type AssignCardContext = keyof typeof ASSIGN_CARD_CONTEXTS;
