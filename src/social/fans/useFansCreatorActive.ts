/** @provisional Whether the member's creator account is active. */
export function useFansCreatorActive(_enabled = true): boolean {
  return false;
}
