import { codeOf } from './readFailure';

/**
 * The text that a string pack has for a failure, or for its code. `keys` gives the pack's key by code. A code
 * matches as a whole; for a service that puts more around its codes, "within" takes the first one it contains.
 */
export function codeText<Key extends string>(
  failure: unknown,
  strings: Readonly<Record<Key, string>>,
  keys: Readonly<Record<string, Key>>,
  match: 'whole' | 'within' = 'whole',
): string | undefined {
  const code = codeOf(failure);
  const row = Object.entries(keys).find(([known]) =>
    match === 'whole' ? code === known : code.includes(known),
  );
  return row && strings[row[1]];
}
