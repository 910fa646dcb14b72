/** The text of a key that is made at run time, such as "err_" and a server code, if there is one. */
export function lookUp(strings: Readonly<Record<string, string>>, key: string): string | undefined {
  return Object.hasOwn(strings, key) ? strings[key] : undefined;
}
