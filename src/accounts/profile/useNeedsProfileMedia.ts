/** @provisional Whether the member must add a photo and a cover first. */
export function useNeedsProfileMedia(): boolean {
  return false;
}
