type Taken<Wire, Name extends keyof Wire & string> = {
  [Own in Name as Uncapitalize<Own>]: Wire[Own];
};

/** The fields of a server's record that keep their value, and their name but for its first letter. */
export const takeFields = <Wire extends object, Name extends keyof Wire & string>(
  wire: Wire,
  ...names: Name[]
) =>
  Object.fromEntries(
    names.map((name) => [name.charAt(0).toLowerCase() + name.slice(1), wire[name]]),
  ) as Taken<Wire, Name>;
