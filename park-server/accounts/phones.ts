/** What the park knows of the phones that spoke to it. */
export function createPhones() {
  return {
    /** Push tokens, newest last. */
    pushTokens: [] as string[],
  };
}

export type Phones = ReturnType<typeof createPhones>;
