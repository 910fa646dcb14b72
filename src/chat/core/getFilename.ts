/** What follows the last slash of a path or an address, as it stands. */
export function getFilename(path?: string | null): string {
  return path ? path.slice(path.lastIndexOf('/') + 1) : '';
}
