/** A record as an assembler builds it; what the server may leave out need not be there. */
export type Assembled<Build extends (wire: never) => object> = Loose<ReturnType<Build>>;

type Loose<Fields> = {
  [Key in keyof Fields as undefined extends Fields[Key] ? never : Key]: Fields[Key];
} & { [Key in keyof Fields as undefined extends Fields[Key] ? Key : never]?: Fields[Key] };
