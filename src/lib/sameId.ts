export type Id = number | string;

/** The servers send one id now as a number, now as text. A missing id equals nothing. */
export function sameId(a: Id | null | undefined, b: Id | null | undefined): boolean {
  return a !== null && a !== undefined && String(a) === String(b ?? '');
}
