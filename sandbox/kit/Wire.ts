type WireId<T> = T extends string ? number : T extends readonly string[] ? number[] : T;

/** An app record as the back end sends it: the app holds ids as texts, the wire as numbers. */
export type Wire<T> = T extends readonly (infer Item)[]
  ? Wire<Item>[]
  : T extends object
    ? { [Key in keyof T]: Key extends 'id' | `${string}Id` | `${string}Ids` ? WireId<T[Key]> : Wire<T[Key]> }
    : T;
