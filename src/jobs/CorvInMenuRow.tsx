/** @provisional The professional section counts as off until its client can ask the server. */
export function CorvInMenuRow() {
  return null;
}
