/** Reads a property of an option whose name is known only at run time. */
export const readMember = (option: object, name: string): unknown =>
  (option as Record<string, unknown>)[name];
