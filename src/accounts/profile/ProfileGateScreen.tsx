/** @provisional Takes the place of the tabs while pictures are missing. */
export function ProfileGateScreen() {
  return null;
}
